namespace kvo.database;

/// <summary>Whether a banner has steps.</summary>
public enum GACHA_TYPE
{
    NORMAL = 0,
    STEPUP = 1,
}
