namespace kvo.battle;

/// <summary>
/// The numbers that talents change while something is worked out, such as a blow. Whoever asks sets a base value, the
/// talents add theirs, and the kind of the value says how they come together.
/// </summary>
public sealed class TalentOption
{
    public enum ValueType
    {
        None = 0,
        SummonCost = 1,
        SortieCount = 2,
        Buff = 3,
        ShotCount = 4,
        ShotInterval = 5,
        HitType = 6,
        Avoidance = 7,
        Power = 8,
        Damage = 9,
        Comeback = 10,
        TreatedEvacuate = 11,
        EvacuateCost = 12,
        TimeShortening = 13,
        Gold = 14,
        PlayerExp = 15,
        DeleteDamageField = 16,
        Result = 17,
        Weather = 18,
        SummonPoint = 19,
    }

    public enum CalcType
    {
        /// <summary>Each contribution is a percentage of what the ones before it left.</summary>
        Rate = 0,

        /// <summary>All are added.</summary>
        Actual = 1,

        /// <summary>The last one counts.</summary>
        Fix = 2,

        /// <summary>The largest one counts.</summary>
        Max = 3,
    }

    /// <summary>Stands for no value.</summary>
    public const int InvalidResultValue = -1;

    const int Kinds = (int)ValueType.SummonPoint + 1;

    readonly int[] m_values = new int[Kinds];
    int m_isSet;

    /// <summary>In the order in which they came, of all kinds together: there are never more than a few.</summary>
    readonly List<(ValueType Type, int Value)> m_contributions = [];

    public void Set(ValueType type, int value)
    {
        m_values[(int)type] = value;
        m_isSet |= 1 << (int)type;
    }

    public void AddList(ValueType type, int value) => m_contributions.Add((type, value));

    /// <summary>The base value, 0 if nobody set one.</summary>
    public int GetData(ValueType type) => m_values[(int)type];

    /// <summary>
    /// Base value and contributions together; <see cref="InvalidResultValue"/> without a base value.
    /// </summary>
    public int GetResult(ValueType type) =>
        (m_isSet & 1 << (int)type) == 0 ? InvalidResultValue : CalcTypeOf(type) switch
    {
        CalcType.Rate => CalcRateValue(type),
        CalcType.Actual => CalcActualValue(type),
        CalcType.Fix => CalcFixValue(type),
        CalcType.Max => CalcMaxValue(type),
        _ => InvalidResultValue,
    };

    /// <summary>As good as new, so that whoever asks often can keep one.</summary>
    public void Clear()
    {
        m_isSet = 0;
        Array.Clear(m_values);
        m_contributions.Clear();
    }

    /// <summary>Null for what is only handed to the talents.</summary>
    static CalcType? CalcTypeOf(ValueType type) => type switch
    {
        ValueType.Buff or ValueType.Damage or ValueType.Gold or ValueType.PlayerExp => CalcType.Rate,
        ValueType.SummonCost => CalcType.Actual,
        ValueType.SortieCount or ValueType.ShotCount or ValueType.ShotInterval or ValueType.HitType or ValueType.Power
            or ValueType.DeleteDamageField => CalcType.Fix,
        ValueType.Avoidance or ValueType.Comeback or ValueType.TreatedEvacuate or ValueType.EvacuateCost
            or ValueType.TimeShortening or ValueType.Result => CalcType.Max,
        _ => null,
    };

    int CalcRateValue(ValueType type)
    {
        // The rates first, then the base: another order rounds differently.
        float rate = 1f;
        foreach (var (kind, value) in m_contributions)
            if (kind == type) rate *= value / 100f;
        return StableMath.ToInt(rate * GetData(type));
    }

    int CalcActualValue(ValueType type)
    {
        int sum = GetData(type);
        foreach (var (kind, value) in m_contributions)
            if (kind == type) sum += value;
        return sum;
    }

    int CalcFixValue(ValueType type)
    {
        int last = GetData(type);
        foreach (var (kind, value) in m_contributions)
            if (kind == type) last = value;
        return last;
    }

    int CalcMaxValue(ValueType type)
    {
        int largest = GetData(type);
        foreach (var (kind, value) in m_contributions)
            if (kind == type) largest = Math.Max(largest, value);
        return largest;
    }
}
