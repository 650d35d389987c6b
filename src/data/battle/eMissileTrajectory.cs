namespace kvo.database;

/// <summary>The way a missile flies.</summary>
public enum eMissileTrajectory
{
    None = 0,
    Straight = 1,
    Arrow = 2,
    Landing = 3,
}
