using kvo.api;

namespace ServerData;

public sealed class GetQuestsResponseData : ResponseDataBase;

public sealed class StartQuestResponseData : ResponseDataBase
{
    /// <summary>Names this run when it ends.</summary>
    public string txid = "";
    public List<DropItemData> drop_list = [];
    public List<PlayerSubSkill> sub_skill_list = [];
}

/// <summary>What a quest gave, whether it was fought or left to the units. A list is null when the reply told nothing of rewards.</summary>
public sealed class QuestResultData : ResponseDataBase
{
    public int quest_id;
    public int rank_exp, unit_exp, unit_pt, gold;
    public List<ItemData> master_rewards = [];
    public List<ItemData> initial_rewards = [];
    public List<ItemData> clear_rewards = [];
    public List<ItemData> loot_rewards = [];
    public List<ItemData> delegate_rewards = [];
    public List<PlayerSubSkill> sub_skill_rewards = [];

    internal void SetRegular(int? rankExp, int? unitExp, int? unitPoints, int? money) =>
        (rank_exp, unit_exp, unit_pt, gold) = (rankExp ?? 0, unitExp ?? 0, unitPoints ?? 0, money ?? 0);
}

public sealed class GetSubSkillProbabilitiesResponseData : ResponseDataBase
{
    public string tableId = "";
    public Dictionary<int, string> probabilities = [];
}

public sealed class GetBattleLogAllResponseData : ResponseDataBase
{
    public BattleLog[]? battleLogs;
}

public sealed class GetBattleLogResponseData : ResponseDataBase
{
    public string logUrl = "";
}
