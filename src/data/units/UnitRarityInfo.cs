namespace kvo.database;

/// <summary>What units of a rarity are worth when they are used up or sold.</summary>
public sealed class UnitRarityInfo : DataRow
{
    public uint unitExp;
    public uint skillExp;
    public uint costExp;
    public uint unitExpLvBonusCoef;
    public uint salePrice;
    public uint salePoint;
}
