namespace kvo.battle;

/// <summary>
/// Collects all buffs that reach a character, and then tells its buffed values: first <see cref="Clear"/>, then
/// <see cref="Add(BuffParam, CharacterStatusResistance?)"/> for each buff, then <see cref="CalcParamNum"/> for each value.
/// </summary>
public sealed partial class BuffParamData
{
    /// <summary>An empty cell of a value that replaces others.</summary>
    public static readonly int FixedDefaultValue = int.MinValue;

    const int Targets = (int)BuffTarget.Max, Timings = (int)BuffTiming.Max;

    // One cell for each target and timing. What lowers a value is stored as a positive number.
    readonly int[] mParamPlusRate = new int[Targets * Timings];
    readonly int[] mParamMinusRate = new int[Targets * Timings];
    readonly int[] mParamPlusActual = new int[Targets * Timings];
    readonly int[] mParamMinusActual = new int[Targets * Timings];
    readonly int[] mParamFixed = new int[Targets * Timings];

    public BuffParamData() => Array.Fill(mParamFixed, FixedDefaultValue);

    public void Clear()
    {
        Array.Clear(mParamPlusRate);
        Array.Clear(mParamMinusRate);
        Array.Clear(mParamPlusActual);
        Array.Clear(mParamMinusActual);
        Array.Fill(mParamFixed, FixedDefaultValue);
    }

    public void Add(IEnumerable<BuffParam> buffs)
    {
        foreach (var buff in buffs) Add(buff, null);
    }

    /// <param name="resistance">The character's own. When it is full, harm doesn't even arrive.</param>
    public void Add(BuffParam buff, CharacterStatusResistance? resistance)
    {
        var data = buff.Data;
        if (data.Type is not (BuffType.Rate or BuffType.Actual or BuffType.Fixed)) return;
        if (resistance != null && data.IsPlus == IsOppositeBuffTarget(data.Target) && resistance.IsMax(data.Target)) return;

        ref int cell = ref Grid(data.Type, data.IsPlus)[Cell(data.Target, buff.Timing)];
        if (IsMaxType(data.Type, data.Target)) cell = Math.Max(cell, buff.Value);
        else if (data.Type == BuffType.Fixed) cell = buff.Value;
        else cell += buff.Value;
    }

    /// <summary>A character's value with all that was collected.</summary>
    /// <param name="resistance">Lessens what harms.</param>
    /// <param name="useStatus">Counts what conditions do to it, too.</param>
    public int CalcParamNum(
        int baseNum, BuffTarget target, CharacterStatusResistance? resistance = null,
        CharacterStatusResistance.Type resistanceType = CharacterStatusResistance.Type.None, bool useStatus = false)
    {
        if (target is < 0 or >= BuffTarget.Max) return 0;

        for (var timing = BuffTiming.Normal; timing < BuffTiming.Status; timing++)
        {
            int value = mParamFixed[Cell(target, timing)];
            if (value != FixedDefaultValue) return value;
        }
        var (min, max) = LimitsOf(target);
        if (baseNum < 0 && min >= 0) return baseNum;

        // Each timing rounds before the next one multiplies.
        int rate = 100, sum = 0;
        for (var timing = BuffTiming.Normal; timing < BuffTiming.Status; timing++)
        {
            int plusRate = GetParam(BuffType.Rate, true, target, timing, useStatus);
            int minusRate = GetParam(BuffType.Rate, false, target, timing, useStatus);
            int plus = GetParam(BuffType.Actual, true, target, timing, useStatus);
            int minus = GetParam(BuffType.Actual, false, target, timing, useStatus);
            if (resistance != null && IsOppositeBuffTarget(target))
            {
                plusRate = resistance.CalcValue(resistanceType, plusRate);
                plus = resistance.CalcValue(resistanceType, plus);
            }
            else if (resistance != null)
            {
                minusRate = resistance.CalcValue(resistanceType, minusRate);
                minus = resistance.CalcValue(resistanceType, minus);
            }
            sum += plus - minus;
            rate = (100 - minusRate + plusRate) * rate / 100;
        }
        return Math.Clamp(rate * baseNum / 100 + sum, min, max);
    }

    public int GetParam(BuffType type, bool isPlus, BuffTarget target, BuffTiming timing, bool useStatus)
    {
        int[] grid = Grid(type, isPlus);
        int value = grid[Cell(target, timing)];
        if (!useStatus || timing != BuffTiming.Normal) return value;

        int status = grid[Cell(target, BuffTiming.Status)];
        return IsMaxType(type, target) ? Math.Max(value, status) : value + status;
    }

    /// <summary>Only the strongest counts, where others add up.</summary>
    public static bool IsMaxType(BuffType type, BuffTarget target) => type switch
    {
        BuffType.Fixed => target == BuffTarget.PoisonDamage,
        BuffType.Rate => target is BuffTarget.MoveSpeed or BuffTarget.AttackSpeed,
        _ => false,
    };

    /// <summary>More of it is worse.</summary>
    public static bool IsOppositeBuffTarget(BuffTarget target) => target == BuffTarget.AttackInterval;

    int[] Grid(BuffType type, bool isPlus) => type switch
    {
        BuffType.Rate => isPlus ? mParamPlusRate : mParamMinusRate,
        BuffType.Actual => isPlus ? mParamPlusActual : mParamMinusActual,
        _ => mParamFixed,
    };

    static int Cell(BuffTarget target, BuffTiming timing) => (int)target * Timings + (int)timing;

    static (int Min, int Max) LimitsOf(BuffTarget target) => target switch
    {
        BuffTarget.Hate or BuffTarget.FarHate or BuffTarget.RegenerationPoint => (int.MinValue, int.MaxValue),
        >= BuffTarget.StunResistance and <= BuffTarget.AttackIntervalResistance => (int.MinValue, CharacterStatusResistance.Max),
        BuffTarget.KnockBackSpeed => (int.MinValue, 0),
        _ => (0, int.MaxValue),
    };
}
