namespace kvo.database;

/// <summary>What it costs to make gear of a rarity, and what selling it brings.</summary>
public sealed class GearRarityInfo : DataRow
{
    public uint gearizeShards;
    public uint gearizeCost;
    public uint salePrice;
}
