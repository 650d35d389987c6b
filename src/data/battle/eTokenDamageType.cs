namespace kvo.database;

/// <summary>The effect of hits on a token.</summary>
public enum eTokenDamageType
{
    None = 0,
    Disable = 1,
    Invincible = 2,
    PhysicalProtect = 3,
    MagicProtect = 4,
    AllProtect = 5,
    HalfProtect = 6,
    Entrainment = 7,
    Normal = 8,
    Max = 9,
}
