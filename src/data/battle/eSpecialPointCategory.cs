namespace kvo.database;

/// <summary>The special look of a circle.</summary>
public enum eSpecialPointCategory
{
    None = 0,
    Normal = 1,
    Max = 2,
}
