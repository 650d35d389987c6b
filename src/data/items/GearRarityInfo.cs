namespace kvo.database;

/// <summary>What making and selling gear of a rarity costs and brings.</summary>
public sealed class GearRarityInfo : DataRow
{
    public uint gearizeShards;
    public uint gearizeCost;
    public uint salePrice;
}
