namespace kvo.battle;

/// <summary>
/// Collects all buffs of a fighter and calculates the changed values. Call <see cref="Clear"/> first, then <see
/// cref="SetParamBuff"/> for each buff, and then <see cref="CalcParamNum"/> for each value.
/// </summary>
public sealed partial class BuffParamData
{
    /// <summary>All changes to one value by one source. Reductions are stored as positive numbers.</summary>
    struct Cell
    {
        public byte Place;
        public int PlusRate, MinusRate, Plus, Minus, Fixed;
    }

    /// <summary>Means that nothing replaces the value.</summary>
    const int NotFixed = int.MinValue;
    const int Targets = (int)BuffTarget.Max, Timings = (int)BuffTiming.Max;

    /// <summary>
    /// Only values with a buff have their own cell. All others share the first one, which stays empty.
    /// </summary>
    readonly byte[] m_cellOfPlace = new byte[Targets * Timings];
    Cell[] m_cells = [new() { Fixed = NotFixed }, default, default, default];
    int m_cellCount = 1;

    /// <summary>One bit for each value that a buff changes.</summary>
    ulong m_buffed;

    public void Clear()
    {
        for (int i = 1; i < m_cellCount; i++) m_cellOfPlace[m_cells[i].Place] = 0;
        m_cellCount = 1;
        m_buffed = 0;
        (m_buffsBefore, m_buffs) = (m_buffs, m_buffsBefore);
        m_buffs.Clear();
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

        ref var cell = ref CellOf(data.Target, buff.Params.Timing);
        int value = CalcReferenceValue(buff);
        bool isMax = IsMaxType(data.Type, data.Target);
        switch (data.Type)
        {
            case BuffType.Rate: Collect(ref data.IsPlus ? ref cell.PlusRate : ref cell.MinusRate, value, isMax); break;
            case BuffType.Actual: Collect(ref data.IsPlus ? ref cell.Plus : ref cell.Minus, value, isMax); break;
            default: cell.Fixed = isMax ? Math.Max(cell.Fixed, value) : value; break;
        }
        if (!m_buffsBefore.Contains(buff)) Announce(buff, data);
        m_buffs.Add(buff);
    }

    /// <summary>Calculates a value with all collected buffs.</summary>
    /// <param name="resistance">Reduces harmful changes.</param>
    /// <param name="useStatus">Whether the effects of conditions are included.</param>
    // Hot: about thirty values of everybody, in every step.
    public int CalcParamNum(
        int baseNum, BuffTarget target, CharacterStatusResistance? resistance = null,
        CharacterStatusResistance.Type resistanceType = CharacterStatusResistance.Type.None, bool useStatus = false)
    {
        if (target is < 0 or >= BuffTarget.Max) return 0;

        var (min, max) = LimitsOf(target);
        if ((m_buffed & 1UL << (int)target) == 0)
            return baseNum < 0 && min >= 0 ? baseNum : Math.Clamp(baseNum, min, max);

        for (var timing = BuffTiming.Normal; timing < BuffTiming.Status; timing++)
        {
            int value = m_cells[CellAt(target, timing)].Fixed;
            if (value != NotFixed) return value;
        }
        if (baseNum < 0 && min >= 0) return baseNum;

        // The result of each source is rounded before the next one multiplies it.
        int rate = 100, sum = 0;
        for (var timing = BuffTiming.Normal; timing < BuffTiming.Status; timing++)
        {
            var cell = m_cells[CellAt(target, timing)];
            if (useStatus && timing == BuffTiming.Normal) AddStatus(ref cell, target);
            if (resistance != null) Resist(ref cell, target, resistance, resistanceType);
            sum += cell.Plus - cell.Minus;
            rate = (100 - cell.MinusRate + cell.PlusRate) * rate / 100;
        }
        return (int)Math.Clamp((long)rate * baseNum / 100 + sum, min, max);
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

    static void Collect(ref int sum, int value, bool isMax) => sum = isMax ? Math.Max(sum, value) : sum + value;

    void AddStatus(ref Cell cell, BuffTarget target)
    {
        ref readonly var status = ref m_cells[CellAt(target, BuffTiming.Status)];
        bool isMax = IsMaxType(BuffType.Rate, target);
        Collect(ref cell.PlusRate, status.PlusRate, isMax);
        Collect(ref cell.MinusRate, status.MinusRate, isMax);
        cell.Plus += status.Plus;
        cell.Minus += status.Minus;
    }

    static void Resist(
        ref Cell cell, BuffTarget target, CharacterStatusResistance resistance, CharacterStatusResistance.Type type)
    {
        ref int rate = ref IsOppositeBuffTarget(target) ? ref cell.PlusRate : ref cell.MinusRate;
        ref int amount = ref IsOppositeBuffTarget(target) ? ref cell.Plus : ref cell.Minus;
        rate = resistance.CalcValue(type, rate);
        amount = resistance.CalcValue(type, amount);
    }

    int CellAt(BuffTarget target, BuffTiming timing) => m_cellOfPlace[(int)target * Timings + (int)timing];

    ref Cell CellOf(BuffTarget target, BuffTiming timing)
    {
        int place = (int)target * Timings + (int)timing;
        if (m_cellOfPlace[place] == 0)
        {
            if (m_cellCount == m_cells.Length) Array.Resize(ref m_cells, m_cellCount * 2);
            m_cells[m_cellCount] = new() { Place = (byte)place, Fixed = NotFixed };
            m_cellOfPlace[place] = (byte)m_cellCount++;
            m_buffed |= 1UL << (int)target;
        }
        return ref m_cells[m_cellOfPlace[place]];
    }

    static (int Min, int Max) LimitsOf(BuffTarget target) => target switch
    {
        BuffTarget.Hate or BuffTarget.FarHate or BuffTarget.RegenerationPoint => (int.MinValue, int.MaxValue),
        >= BuffTarget.StunResistance and <= BuffTarget.AttackIntervalResistance =>
            (int.MinValue, CharacterStatusResistance.Max),
        BuffTarget.KnockBackSpeed => (int.MinValue, 0),
        _ => (0, int.MaxValue),
    };
}
