namespace kvo.database;

/// <summary>How a token comes onto the field.</summary>
public enum eTokenCategory
{
    None = 0,
    Summon = 1,
    Enchant = 2,
    Field = 3,
    Max = 4,
}
