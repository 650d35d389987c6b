namespace kvo.database;

/// <summary>The experience of units by rarity. Units of a rarity without a table stay at level 0.</summary>
public sealed class UnitRarityExperienceTable : DataAsset
{
    public ExpTableWithRarity[] tables = [];

    public ExpTableWithRarity this[int rarityId] =>
        Find(rarityId) ?? throw new ArgumentException("存在しないレアリティIDが指定されました");

    public int GetLevel(int rarity, long totalExp) => Find(rarity)?.GetLevel(totalExp) ?? 0;

    /// <summary>
    /// The experience at which a level begins. Above the highest level, the value of the highest is returned.
    /// </summary>
    public long GetExp(int rarityId, int level) => Find(rarityId)?.GetDifferenceExp(level, 0) ?? 0;

    public long GetDifferenceExp(int key, int targetLevel, long totalExp)
    {
        if (Find(key) is not { } levels || targetLevel == levels.GetLevel(totalExp)) return 0;
        return levels[(uint)Math.Max(1, targetLevel)] - totalExp;
    }

    public long GetNextExp(int key, int nowLevel, long totalExp) => GetDifferenceExp(key, nowLevel + 1, totalExp);

    /// <summary>How much of the present level's experience is reached, in percent.</summary>
    public int GetNextExpRate(int key, int nowLevel, long totalExp) =>
        ExpTable.PercentDone(GetDifferenceExp(key, nowLevel, 0), GetNextExp(key, nowLevel, totalExp), totalExp);

    ExpTableWithRarity? Find(int rarityId) => tables.FirstOrDefault(levels => levels.rarityId == rarityId);
}
