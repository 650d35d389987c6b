namespace kvo.database;

public sealed class cEquipmentCostExpTable : DataTable<cEquipmentCostExp>
{
    public cEquipmentCostExp? GetData(int rarity) => table.FirstOrDefault(row => row.rarity == rarity);

    public int GetLevel(int rarity, long totalExp) =>
        GetData(rarity)?.expTable.TakeWhile(exp => exp <= totalExp).Count() ?? 0;

    /// <summary>What is still missing to a level; negative below the level that was reached.</summary>
    public long GetDifferenceExp(int rarity, int targetLevel, long totalExp)
    {
        if (targetLevel == GetLevel(rarity, totalExp)) return 0;

        long[] steps = GetData(rarity)?.expTable ?? [];
        return targetLevel >= 1 && targetLevel <= steps.Length ? steps[targetLevel - 1] - totalExp : 0;
    }

    /// <summary>The way through the current level, in percent.</summary>
    public int GetNextExpRate(int rarity, int nowLevel, long totalExp)
    {
        long start = GetDifferenceExp(rarity, nowLevel, 0);
        long missing = GetDifferenceExp(rarity, nowLevel + 1, totalExp);
        return ExpTable.PercentDone(start, missing, totalExp);
    }
}
