namespace kvo.database;

/// <summary>Places on a figure at which effects and missiles can start.</summary>
public enum eBoneType
{
    None = 0,
    Default = 1,
    Leg = 2,
    Target = 3,
    EnchantGround = 4,
    EnchantFly = 5,
    Max = 6,
}
