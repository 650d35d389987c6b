using System.Runtime.CompilerServices;

namespace kvo.battle;

/// <summary>
/// Collects all buffs of a fighter and calculates the changed values. Call <see cref="Clear"/> first, then <see
/// cref="SetParamBuff"/> for each buff, and then <see cref="CalcParamNum"/> for each value.
/// </summary>
public sealed partial class BuffParamData
{
    /// <summary>A buff with its strength at the moment in which it was added.</summary>
    readonly record struct Change(BuffParam Buff, BuffData Data, int Value);

    /// <summary>All changes to one value by one source. Reductions are positive numbers.</summary>
    struct Sum
    {
        public int PlusRate, MinusRate, Plus, Minus;

        /// <summary>Null when nothing replaces the value.</summary>
        public int? Fixed;
    }

    /// <summary>The present changes, and those of the previous calculation.</summary>
    List<Change> m_changes = new(4), m_changesBefore = new(4);

    public void Clear()
    {
        (m_changesBefore, m_changes) = (m_changes, m_changesBefore);
        m_changes.Clear();
    }

    public void Add(IEnumerable<BuffParam> buffs)
    {
        foreach (var buff in buffs) SetParamBuff(buff, null);
    }

    /// <param name="resistance">The resistance of the character. If it is complete, harmful buffs aren't
    /// added.</param>
    public void SetParamBuff(BuffParam buff, CharacterStatusResistance? resistance)
    {
        if (buff.BuffData is not { Type: BuffType.Rate or BuffType.Actual or BuffType.Fixed } data) return;
        if (data.IsPlus == IsOppositeBuffTarget(data.Target) && resistance?.IsMax(data.Target) == true) return;

        if (!WasThere(buff)) Announce(buff, data);
        m_changes.Add(new(buff, data, CalcReferenceValue(buff)));
    }

    /// <summary>Calculates a value with all collected buffs.</summary>
    /// <param name="resistance">Reduces harmful changes.</param>
    /// <param name="useStatus">Whether the effects of conditions are included.</param>
    // Hot: about thirty values of everybody, in every step. Few of them are changed, so those are calculated apart.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int CalcParamNum(
        int baseNum, BuffTarget target, CharacterStatusResistance? resistance = null,
        CharacterStatusResistance.Type resistanceType = CharacterStatusResistance.Type.None, bool useStatus = false)
    {
        if (target is < 0 or >= BuffTarget.Max) return 0;

        return m_changes.Count > 0 && IsChanged(target)
            ? CalcChanged(baseNum, target, resistance, resistanceType, useStatus) : Math.Min(baseNum, MostOf(target));
    }

    int CalcChanged(
        int baseNum, BuffTarget target, CharacterStatusResistance? resistance,
        CharacterStatusResistance.Type resistanceType, bool useStatus)
    {
        Span<Sum> sums = stackalloc Sum[(int)BuffTiming.Status];
        foreach (var change in m_changes)
            if (change.Data.Target == target) AddTo(sums, change, useStatus);
        foreach (var sum in sums)
            if (sum.Fixed is { } value) return value;
        int least = LeastOf(target);
        if (baseNum < least) return baseNum;

        // The result of each source is rounded before the next one multiplies it.
        int rate = 100, total = 0;
        foreach (ref var sum in sums)
        {
            if (resistance != null) Resist(ref sum, target, resistance, resistanceType);
            total += sum.Plus - sum.Minus;
            rate = (100 - sum.MinusRate + sum.PlusRate) * rate / 100;
        }
        return (int)Math.Clamp((long)rate * baseNum / 100 + total, least, MostOf(target));
    }

    /// <summary>Whether only the strongest change counts instead of their sum.</summary>
    public static bool IsMaxType(BuffType type, BuffTarget target) => type switch
    {
        BuffType.Fixed => target == BuffTarget.PoisonDamage,
        BuffType.Rate => target is BuffTarget.MoveSpeed or BuffTarget.AttackSpeed,
        _ => false,
    };

    /// <summary>Whether a higher value is worse.</summary>
    public static bool IsOppositeBuffTarget(BuffTarget target) => target == BuffTarget.AttackInterval;

    bool IsChanged(BuffTarget target)
    {
        foreach (var change in m_changes)
            if (change.Data.Target == target) return true;
        return false;
    }

    bool WasThere(BuffParam buff)
    {
        foreach (var change in m_changesBefore)
            if (change.Buff == buff) return true;
        return false;
    }

    static void AddTo(Span<Sum> sums, in Change change, bool useStatus)
    {
        var (timing, data, value) = (change.Buff.Params.Timing, change.Data, change.Value);
        bool isStatus = timing == BuffTiming.Status;
        if (isStatus && (!useStatus || data.Type == BuffType.Fixed)) return;

        ref var sum = ref sums[isStatus ? (int)BuffTiming.Normal : (int)timing];
        bool isMax = IsMaxType(data.Type, data.Target);
        switch (data.Type)
        {
            case BuffType.Rate: Collect(ref data.IsPlus ? ref sum.PlusRate : ref sum.MinusRate, value, isMax); break;
            case BuffType.Actual: Collect(ref data.IsPlus ? ref sum.Plus : ref sum.Minus, value, isMax); break;
            default: sum.Fixed = isMax && sum.Fixed > value ? sum.Fixed : value; break;
        }
    }

    static void Collect(ref int sum, int value, bool isMax) => sum = isMax ? Math.Max(sum, value) : sum + value;

    static void Resist(
        ref Sum sum, BuffTarget target, CharacterStatusResistance resistance, CharacterStatusResistance.Type type)
    {
        ref int rate = ref IsOppositeBuffTarget(target) ? ref sum.PlusRate : ref sum.MinusRate;
        ref int amount = ref IsOppositeBuffTarget(target) ? ref sum.Plus : ref sum.Minus;
        rate = resistance.CalcValue(type, rate);
        amount = resistance.CalcValue(type, amount);
    }

    static int LeastOf(BuffTarget target) => target switch
    {
        BuffTarget.Hate or BuffTarget.FarHate or BuffTarget.RegenerationPoint or BuffTarget.KnockBackSpeed
            or >= BuffTarget.StunResistance and <= BuffTarget.AttackIntervalResistance => int.MinValue,
        _ => 0,
    };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static int MostOf(BuffTarget target) => target switch
    {
        >= BuffTarget.StunResistance and <= BuffTarget.AttackIntervalResistance => CharacterStatusResistance.Max,
        BuffTarget.KnockBackSpeed => 0,
        _ => int.MaxValue,
    };
}
