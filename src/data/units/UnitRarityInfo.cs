namespace kvo.database;

/// <summary>What units of a rarity bring when they are used as material or sold.</summary>
public sealed class UnitRarityInfo : DataRow
{
    public uint unitExp;
    public uint skillExp;
    public uint costExp;
    public uint unitExpLvBonusCoef;
    public uint salePrice;
    public uint salePoint;
}
