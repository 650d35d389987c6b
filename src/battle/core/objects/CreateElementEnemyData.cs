namespace kvo.battle;

/// <summary>
/// An enemy and how far it has come on its way: new ones, those that change their shape, and those that return.
/// </summary>
public sealed class CreateElementEnemyData(EnemyData data) : CreateElementBaseData(data)
{
    public const int InvalidSlaveMasterAppIndex = -1;

    public EnemyData CharacterData => (EnemyData)Data;

    /// <summary>The map's own road.</summary>
    public IReadOnlyList<cMapPointData1> MoveRoute { get; set; } = [];

    /// <summary>It is drawn a little beside its place.</summary>
    public bool UseRandom { get; set; }

    /// <summary>The entry of the stage that called it.</summary>
    public int EntryId { get; set; } = -1;
    public bool BossFlag { get; set; }

    /// <summary>The point of the road at which it begins.</summary>
    public int NowRouteIndex { get; set; }

    /// <summary>Steps that it has walked toward the next point.</summary>
    public float MoveCounter { get; set; }
    public int MoveWaitCounter { get; set; }

    /// <summary>The stage can be won without beating it.</summary>
    public bool NoNeedToDestroyFlag { get; set; }

    /// <summary>The effect of what it drops; empty for nothing.</summary>
    public string DropId { get; set; } = "";

    /// <summary>It begins with its motion of appearing.</summary>
    public bool AppAnimFlag { get; set; }
    public bool AppInvincibleFlag { get; set; }

    /// <summary>Whose slave it is.</summary>
    public int SlaveMasterAppIndex { get; set; } = InvalidSlaveMasterAppIndex;
    public IReadOnlyList<int> Params { get; set; } = [];

    /// <summary>The same enemy at the same place of its way, come back to life.</summary>
    public CreateElementEnemyData CreateReviveEnemy(
        bool noNeedToDestroy, string dropId, bool appAnim, bool appInvincible)
    {
        var revived = (CreateElementEnemyData)MemberwiseClone();
        revived.NoNeedToDestroyFlag = noNeedToDestroy;
        revived.DropId = dropId;
        revived.AppAnimFlag = appAnim;
        revived.AppInvincibleFlag = appInvincible;
        return revived;
    }
}
