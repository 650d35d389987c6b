namespace kvo.battle;

/// <summary>
/// The buffs that reached somebody when his values were worked out last. As long as they are the same and each of them
/// does the same in every step, yesterday's values hold: that is nearly always so, and saves most of the time of a
/// step.
/// </summary>
sealed class BuffReach
{
    readonly List<BuffBase> m_buffs = new(4);

    /// <summary>Whose values they were; null when they have to be worked out anew.</summary>
    CharacterDataBase? m_data;
    bool m_isSteady;
    bool m_wasSteady;

    /// <summary>Something else than buffs has changed his values.</summary>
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

    /// <summary>His values are worked out: each buff that takes part follows.</summary>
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

    /// <summary>What others leave behind, such as lent talents, is gone only the second time.</summary>
    public void End(BattleObject target) => m_data = m_isSteady && m_wasSteady ? target.Data : null;

    bool IsNext(BuffBase buff, ref int next) => next < m_buffs.Count && m_buffs[next++] == buff;
}
