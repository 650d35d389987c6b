namespace kvo.battle;

/// <summary>An entry of a stage, in the order of time: enemies that come, and things that happen.</summary>
public sealed class EntryState
{
    public required int EntryId { get; init; }

    /// <summary>Whether it opens when the battle begins.</summary>
    public required bool IsBoot { get; init; }

    /// <summary>The steps between its opening and the time from which its own times count.</summary>
    public required int StartTime { get; init; }
    public required IReadOnlyList<cBattleEventData1> Events { get; init; }
    public required IReadOnlyList<oMapDeployData1> Deploys { get; init; }

    /// <summary>The master of the slaves that come from this entry. Talents set it.</summary>
    public int SlaveMasterAppIndex { get; set; } = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    /// <summary>How many of its enemies have to be beaten.</summary>
    public int NeedDeployCount => Deploys.Count(IsNeeded);

    /// <summary>Whether the wave can't end before this enemy has come.</summary>
    public static bool IsNeeded(oMapDeployData1 deploy) => deploy is { NoNeedToDestroyFlag: false, AppId: > 0 };
}
