namespace kvo.battle;

/// <summary>
/// Talents that buffs lend to a fighter. Each is a copy, which exists as long as some buff lends it in every step.
/// </summary>
sealed class GivenTalents
{
    sealed class Entry(Talent original, Talent talent)
    {
        public Talent Original => original;
        public Talent Talent => talent;

        /// <summary>Whether it was lent in this step.</summary>
        public bool IsGiven { get; set; }
    }

    readonly List<Entry> m_entries = [];

    public void Add(IReadOnlyList<Talent> talents, BattleObject owner)
    {
        for (int i = 0; i < talents.Count; i++)
        {
            var entry = Find(talents[i]) ?? Copy(talents[i], owner);
            entry.IsGiven = talents[i].IsGiven;
        }
    }

    public void RegistExeTalentData(TalentExecutor executor, Trigger trigger, in TalentCall call)
    {
        foreach (var entry in m_entries)
            entry.Talent.RegistExeTalentData(executor, trigger, call, isGiveAction: true, isGiveEnable: entry.IsGiven);
    }

    /// <summary>Called before the buffs of a step: talents that weren't lent in the last one end.</summary>
    public void Clear()
    {
        for (int i = 0; i < m_entries.Count;)
        {
            if (m_entries[i].IsGiven) m_entries[i++].IsGiven = false;
            else
            {
                var ended = m_entries[i];
                m_entries.RemoveAt(i);
                ended.Talent.Deactivate();
            }
        }
    }

    /// <summary>Undoes what the talents have done, as their fighter leaves. They can still react to that.</summary>
    public void Stop()
    {
        foreach (var entry in m_entries) entry.Talent.Deactivate();
    }

    Entry? Find(Talent original)
    {
        foreach (var entry in m_entries)
            if (entry.Original == original) return entry;
        return null;
    }

    Entry Copy(Talent original, BattleObject owner)
    {
        var copy = original.Clone();
        copy.SetOwnerData(owner);
        var entry = new Entry(original, copy);
        m_entries.Add(entry);
        return entry;
    }
}
