namespace kvo.database;

/// <summary>The types of hits, which decide how they are calculated.</summary>
public enum eDamageCalcType
{
    None = 0,
    Physical = 1,
    Magic = 2,
    Ignore = 3,
    Heal = 4,
    PhysicalOrMagic = 5,
}
