namespace kvo.database;

/// <summary>Whether a banner goes up in steps.</summary>
public enum GACHA_TYPE
{
    NORMAL = 0,
    STEPUP = 1,
}
