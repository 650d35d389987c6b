namespace kvo.battle;

/// <summary>
/// Remembers the buffs with which a fighter's values were calculated last. As long as they are the same and each of
/// them does the same in every step, the values stay the same and needn't be calculated again. That is nearly always
/// so, and saves most of the time of a step.
/// </summary>
sealed class BuffReach
{
    readonly List<BuffBase> m_buffs = new(4);

    /// <summary>The record of those values; null when they have to be calculated again.</summary>
    CharacterDataBase? m_data;
    bool m_isSteady;
    bool m_wasSteady;

    /// <summary>Called when something else than a buff has changed the values.</summary>
    public void Forget() => m_data = null;

    // Hot: everybody, every step.
    public bool IsSame(BattleObject target, List<BuffArea> areas)
    {
        if (m_data != target.Data) return false;

        int next = 0;
        foreach (var buff in target.BuffList)
            if (!IsNext(buff, ref next)) return false;
        foreach (var area in areas)
            if (area.TestTarget(target) && !IsNext(area.Buff, ref next)) return false;
        return next == m_buffs.Count;
    }

    /// <summary>Begins a calculation. All buffs that take part are added afterwards.</summary>
    public void Begin()
    {
        m_buffs.Clear();
        m_wasSteady = m_isSteady;
        m_isSteady = true;
    }

    public void Add(BuffBase buff)
    {
        m_buffs.Add(buff);
        m_isSteady &= buff.IsSteady;
    }

    /// <summary>
    /// Ends a calculation. Effects that others leave behind, such as lent talents, are gone only the second time.
    /// </summary>
    public void End(BattleObject target) => m_data = m_isSteady && m_wasSteady ? target.Data : null;

    bool IsNext(BuffBase buff, ref int next) => next < m_buffs.Count && m_buffs[next++] == buff;
}
