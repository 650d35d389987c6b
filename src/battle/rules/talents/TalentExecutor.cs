namespace kvo.battle;

/// <summary>
/// Talents that react to an event. They run when their moment comes, in the order in which they were added.
/// </summary>
public sealed class TalentExecutor
{
    readonly List<Talent> m_activeTalents = new(4);

    // Hot: everybody has two of these, which are filled in every step.
    /// <summary>Adds a talent. False when it has been added already.</summary>
    internal bool Add(Talent talent)
    {
        if (m_activeTalents.Contains(talent)) return false;

        m_activeTalents.Add(talent);
        return true;
    }

    /// <summary>Removes a talent and undoes its effect.</summary>
    internal void Remove(Talent talent)
    {
        if (m_activeTalents.Remove(talent)) talent.Deactivate();
    }

    /// <summary>Runs the talents for this moment.</summary>
    public void Action(Activate timing, in TalentCall call)
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Execute(timing, call);
    }

    /// <summary>Undoes all effects but keeps the talents, because the same blow will hit others.</summary>
    public void Undo()
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Deactivate();
    }

    /// <summary>
    /// Runs talents that only write into the option, without counting it. So a price can be shown as often as
    /// necessary.
    /// </summary>
    public void Ask(Activate timing, in TalentCall call)
    {
        for (int i = 0; i < m_activeTalents.Count; i++) m_activeTalents[i].Ask(timing, call);
    }

    /// <summary>Removes all talents and undoes their effects.</summary>
    public void Clear()
    {
        Undo();
        m_activeTalents.Clear();
    }

    /// <summary>
    /// Removes all talents without undoing their effects, because the same talents may be active elsewhere.
    /// </summary>
    public void Forget() => m_activeTalents.Clear();
}
