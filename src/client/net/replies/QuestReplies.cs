using BattleLog = kvo.api.BattleLog;

namespace ServerData;

public sealed class GetQuestsResponseData : ResponseDataBase
{
    /// <summary>The token with which the next page is requested; empty on the last page.</summary>
    public string? seqToken;
}

public sealed class StartQuestResponseData : ResponseDataBase
{
    /// <summary>The name of this run, with which its end is reported.</summary>
    public string txid = "";
    public List<DropItemData> drop_list = [];
    public List<PlayerSubSkill> sub_skill_list = [];
}

/// <summary>
/// What a quest has brought, whether it was played or left to the units. The lists are null if the reply has no
/// report.
/// </summary>
public abstract class FinishQuestResponseBase : ResponseDataBase
{
    public int quest_id;
    public int rank;
    public long rank_exp, unit_exp, unit_pt, gold;
    public List<ItemData>? initial_rewards;
    public List<ItemData>? master_rewards;
    public List<ItemData>? clear_rewards;
    public List<ItemData>? loot_rewards;
    public List<ItemData>? auto_generate;

    /// <summary>The rewards of the runs that the units have played alone.</summary>
    public List<ItemData>? delegate_rewards;
    public List<PlayerSubSkill>? sub_skill_rewards;
}

public sealed class FinishQuestResponseData : FinishQuestResponseBase
{
    public string result = "";
}

public sealed class SkipQuestResponseData : FinishQuestResponseBase;

public sealed class GetSubSkillProbabilitiesResponseData : ResponseDataBase
{
    public string? tableId;

    /// <summary>The chance of each ability, in the order in which they are shown.</summary>
    public OrderedDictionary<int, string?> probabilities = [];
}

public sealed class GetBattleLogAllResponseData : ResponseDataBase
{
    public BattleLog[] battleLogs = [];
}

public sealed class GetBattleLogResponseData : ResponseDataBase
{
    public string logUrl = "";
}
