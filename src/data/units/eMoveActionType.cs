namespace kvo.database;

/// <summary>How a unit moves from circle to circle.</summary>
public enum eMoveActionType
{
    None = 0,
    Normal = 1,
    Rush = 2,
    Shoot = 3,
    Warp = 4,
    Fly = 5,
    FlyShoot = 6,
    Max = 7,
}
