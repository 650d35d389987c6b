namespace kvo.battle;

/// <summary>
/// Numbers that talents change during a calculation, such as that of a blow. The caller sets a base value and the
/// talents add theirs. The kind of the value decides how they are combined.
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
        /// <summary>Each contribution is a percentage of the result so far.</summary>
        Rate = 0,

        /// <summary>The sum of all contributions.</summary>
        Actual = 1,

        /// <summary>The last contribution.</summary>
        Fix = 2,

        /// <summary>The largest contribution.</summary>
        Max = 3,
    }

    /// <summary>Means that there is no value.</summary>
    public const int InvalidResultValue = -1;

    const int Kinds = (int)ValueType.SummonPoint + 1;

    readonly int[] m_values = new int[Kinds];
    int m_isSet;

    /// <summary>The contributions to all values together, in order. There are never many.</summary>
    readonly List<(ValueType Type, int Value)> m_contributions = [];

    public void Set(ValueType type, int value)
    {
        m_values[(int)type] = value;
        m_isSet |= 1 << (int)type;
    }

    public void AddList(ValueType type, int value) => m_contributions.Add((type, value));

    /// <summary>The base value; 0 if none was set.</summary>
    public int GetData(ValueType type) => m_values[(int)type];

    /// <summary>
    /// The result of base value and contributions; <see cref="InvalidResultValue"/> without a base value.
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

    /// <summary>Clears everything, so that the object can be used again.</summary>
    public void Clear()
    {
        m_isSet = 0;
        Array.Clear(m_values);
        m_contributions.Clear();
    }

    /// <summary>How contributions are combined; null for values that only the caller sets.</summary>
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
        // The rates are multiplied before the base value, because another order would be rounded differently.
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
