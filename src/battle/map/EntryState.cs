namespace kvo.battle;

/// <summary>
/// An entry as its stage's file tells it, in the order of time: enemies who come, and things that happen.
/// </summary>
public sealed class EntryState
{
    public required int EntryId { get; init; }

    /// <summary>It opens when the battle begins.</summary>
    public required bool IsBoot { get; init; }

    /// <summary>Steps from its opening to its own time zero.</summary>
    public required int StartTime { get; init; }
    public required IReadOnlyList<cBattleEventData1> Events { get; init; }
    public required IReadOnlyList<oMapDeployData1> Deploys { get; init; }

    /// <summary>Whose slaves come from here; talents set it.</summary>
    public int SlaveMasterAppIndex { get; set; } = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    /// <summary>How many must be beaten.</summary>
    public int NeedDeployCount => Deploys.Count(IsNeeded);

    /// <summary>The wave isn't over before he has come.</summary>
    public static bool IsNeeded(oMapDeployData1 deploy) => deploy is { NoNeedToDestroyFlag: false, AppId: > 0 };
}
