/*
 * Looks up material and sale values by rarity id; the indexer throws for an unknown id, where
 * GetData gives null.
 */
namespace kvo.database;

public sealed class UnitRarityInfoTable : IdTable<UnitRarityInfo>
{
    public UnitRarityInfo this[int rarityId] =>
        GetData(rarityId) ?? throw new ArgumentException("存在しないレアリティIDが指定されました");
}
