/*
 * Turns a missing rarity into an ArgumentException, so the indexer never returns null.
 */
namespace kvo.database;

public sealed class GearRarityInfoTable : IdTable<GearRarityInfo>
{
    public GearRarityInfo this[int rarityId] =>
        GetData(rarityId) ?? throw new ArgumentException("存在しないレアリティIDが指定されました");
}
