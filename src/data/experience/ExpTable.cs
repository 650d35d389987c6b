namespace kvo.database;

/// <summary>The total experience at which each level is reached. Levels count from 1.</summary>
public class ExpTable
{
    public uint[] table = [];

    /// <summary>The experience at which a level begins; -1 above the highest.</summary>
    public int this[uint level]
    {
        get
        {
            uint index = Math.Max(1, level) - 1;
            return index < table.Length ? (int)table[index] : -1;
        }
    }

    /// <summary>The experience that is missing to a level, or to the highest one if that is lower.</summary>
    public long GetDifferenceExp(int targetLevel, long totalExp) =>
        table[Math.Clamp(targetLevel, 1, table.Length) - 1] - totalExp;

    public long GetNowExp(int nowLevel, long totalExp) => GetDifferenceExp(nowLevel, totalExp);

    public long GetNextExp(int nowLevel, long totalExp) => GetDifferenceExp(nowLevel + 1, totalExp);

    public long GetFromCurrentExp(int nowLevel, long totalExp) => totalExp - table[nowLevel - 1];

    /// <summary>The experience between a level and the next one; 0 for the highest.</summary>
    public long GetToNextExp(int nowLevel) => IsMaxLevel(nowLevel) ? 0 : (long)table[nowLevel] - table[nowLevel - 1];

    public bool IsMaxLevel(int nowLevel) => nowLevel >= table.Length;

    /// <summary>How much of the present level's experience is reached, in percent.</summary>
    public int GetNextExpRate(int nowLevel, long totalExp) =>
        PercentDone(GetDifferenceExp(nowLevel, 0), GetNextExp(nowLevel, totalExp), totalExp);

    public int GetLevel(long totalExp) => FindLevelByExp((uint)Math.Clamp(totalExp, 0, uint.MaxValue));

    public int FindLevelByExp(uint exp)
    {
        int index = Array.BinarySearch(table, exp);
        return Math.Max(1, index >= 0 ? index + 1 : ~index);
    }

    /// <param name="start">The experience at which the level began.</param>
    /// <param name="missing">The experience that is missing to the next one.</param>
    internal static int PercentDone(long start, long missing, long totalExp)
    {
        if (missing == 0) return 1;

        long length = totalExp - start + missing;
        // Above the highest level there is nothing left to reach.
        return length == 0 ? 100 : (int)((1 - (float)missing / length) * 100);
    }
}
