namespace kvo.database;

/// <summary>The kinds of circles, which also say where a unit can stand.</summary>
public enum eSummonPointType
{
    None = 0,
    Near = 1,
    Far = 2,
    All = 3,
    Warp = 4,
}
