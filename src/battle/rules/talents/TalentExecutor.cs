namespace kvo.battle;

/// <summary>
/// Talents that were offered for an occasion and run when their moment comes, in the order in which they came.
/// </summary>
public sealed class TalentExecutor
{
    readonly List<Talent> m_activeTalents = new(4);

    // Hot: everybody has two, which he fills in every step.
    /// <summary>False when it is there already.</summary>
    internal bool Add(Talent talent)
    {
        if (m_activeTalents.Contains(talent)) return false;

        m_activeTalents.Add(talent);
        return true;
    }

    /// <summary>Ends it, if it was there.</summary>
    internal void Remove(Talent talent)
    {
        if (m_activeTalents.Remove(talent)) talent.Deactivate();
    }

    /// <summary>Runs those that wait for this moment.</summary>
    public void Action(Activate timing, in TalentCall call)
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Execute(timing, call);
    }

    /// <summary>What they did is undone, but they stay: others are still to be hit by the same blow.</summary>
    public void Undo()
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Deactivate();
    }

    /// <summary>
    /// Lets them answer without counting it, for those that only write into the option. So a price may be shown as
    /// often as somebody looks at it.
    /// </summary>
    public void Ask(Activate timing, in TalentCall call)
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Ask(timing, call);
    }

    /// <summary>Ends all: what they did is undone.</summary>
    public void Clear()
    {
        Undo();
        m_activeTalents.Clear();
    }

    /// <summary>
    /// Empty for the next occasion, while what they did stays. The same talents may be on elsewhere.
    /// </summary>
    public void Forget() => m_activeTalents.Clear();
}
