namespace kvo.database;

/// <summary>How a hit is worked out.</summary>
public enum eDamageCalcType
{
    None = 0,
    Physical = 1,
    Magic = 2,
    Ignore = 3,
    Heal = 4,
    PhysicalOrMagic = 5,
}
