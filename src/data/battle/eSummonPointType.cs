namespace kvo.database;

/// <summary>What a circle on the map takes, and where a unit may stand.</summary>
public enum eSummonPointType
{
    None = 0,
    Near = 1,
    Far = 2,
    All = 3,
    Warp = 4,
}
