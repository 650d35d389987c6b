namespace kvo.database;

/// <summary>The experience at which gear of a rarity reaches the levels 1 to 10.</summary>
public sealed class cEquipmentCostExp
{
    public const int ExpTableCount = 10;

    public int rarity;
    public long[] expTable = new long[ExpTableCount];
}
