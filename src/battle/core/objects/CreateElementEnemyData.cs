namespace kvo.battle;

/// <summary>
/// An enemy with its progress on its way: for new ones, for those that change their shape, and for those that come
/// back.
/// </summary>
public sealed class CreateElementEnemyData(EnemyData data) : CreateElementBaseData(data)
{
    public const int InvalidSlaveMasterAppIndex = -1;

    public EnemyData CharacterData => (EnemyData)Data;

    /// <summary>The road on the map.</summary>
    public IReadOnlyList<cMapPointData1> MoveRoute { get; set; } = [];

    /// <summary>Whether it is drawn a little beside its place.</summary>
    public bool UseRandom { get; set; }

    /// <summary>The entry of the stage with which it comes.</summary>
    public int EntryId { get; set; } = -1;
    public bool BossFlag { get; set; }

    /// <summary>The point of the road at which it begins.</summary>
    public int NowRouteIndex { get; set; }

    /// <summary>How many steps it has walked towards the next point.</summary>
    public float MoveCounter { get; set; }
    public int MoveWaitCounter { get; set; }

    /// <summary>Whether the stage can be won without beating it.</summary>
    public bool NoNeedToDestroyFlag { get; set; }

    /// <summary>The effect for what it drops; empty for none.</summary>
    public string DropId { get; set; } = "";

    /// <summary>Whether it begins with its motion of appearing.</summary>
    public bool AppAnimFlag { get; set; }
    public bool AppInvincibleFlag { get; set; }

    /// <summary>The number of its master, if it is a slave.</summary>
    public int SlaveMasterAppIndex { get; set; } = InvalidSlaveMasterAppIndex;
    public IReadOnlyList<int> Params { get; set; } = [];

    /// <summary>The record for the same enemy coming back to life at the same place.</summary>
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
