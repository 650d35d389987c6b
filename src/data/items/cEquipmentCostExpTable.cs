namespace kvo.database;

public sealed class cEquipmentCostExpTable : DataTable<cEquipmentCostExp>
{
    public cEquipmentCostExp? GetData(int rarity) => table.FirstOrDefault(row => row.rarity == rarity);

    public int GetLevel(int rarity, long totalExp) =>
        GetData(rarity)?.expTable.TakeWhile(exp => exp <= totalExp).Count() ?? 0;

    /// <summary>The experience that is missing to a level; negative if the level is exceeded.</summary>
    public long GetDifferenceExp(int rarity, int targetLevel, long totalExp)
    {
        if (targetLevel == GetLevel(rarity, totalExp)) return 0;

        long[] steps = GetData(rarity)?.expTable ?? [];
        return targetLevel >= 1 && targetLevel <= steps.Length ? steps[targetLevel - 1] - totalExp : 0;
    }

    /// <summary>How much of the present level's experience is reached, in percent.</summary>
    public int GetNextExpRate(int rarity, int nowLevel, long totalExp)
    {
        long start = GetDifferenceExp(rarity, nowLevel, 0);
        long missing = GetDifferenceExp(rarity, nowLevel + 1, totalExp);
        return ExpTable.PercentDone(start, missing, totalExp);
    }
}
