using kvo.api;
using BattleLog = kvo.api.BattleLog;

namespace ServerData;

public sealed class GetQuestsResponseData : ResponseDataBase
{
    /// <summary>The token that asks for the next page; empty on the last one.</summary>
    public string? seqToken;
}

public sealed class StartQuestResponseData : ResponseDataBase
{
    /// <summary>The number under which the end of this run is reported.</summary>
    public string txid = "";
    public List<DropItemData> drop_list = [];
    public List<PlayerSubSkill> sub_skill_list = [];
}

/// <summary>
/// What a quest gave, whether it was fought or left to the units. Without a report there are no lists.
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

    /// <summary>The rewards of the runs that nobody fought.</summary>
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
