namespace kvo.engine.scene;

/// <summary>
/// The components of one phase, in the order in which they became active. Those that become active during the phase
/// take part from the next one on.
/// </summary>
sealed class HookList(Action<Component> call)
{
    readonly record struct Entry(Component Component, long Since)
    {
        /// <summary>Whether the component is still active, without a break.</summary>
        public bool IsValid => Component.IsEffective && Component.ActiveSince == Since;
    }

    readonly List<Entry> m_entries = [];

    public void Join(Component component) => m_entries.Add(new(component, component.ActiveSince));

    // Hot: every component, every phase.
    public void Run()
    {
        int kept = 0;
        int count = m_entries.Count;
        for (int i = 0; i < count; i++)
        {
            var entry = m_entries[i];
            if (!entry.IsValid) continue;

            if (kept != i) m_entries[kept] = entry;
            kept++;
            call(entry.Component);
        }
        m_entries.RemoveRange(kept, count - kept);
    }

    /// <summary>Runs hooks that come only once, and forgets their components. False when there were none.</summary>
    public bool RunOnce()
    {
        int count = m_entries.Count;
        for (int i = 0; i < count; i++)
            if (m_entries[i].IsValid) call(m_entries[i].Component);
        m_entries.RemoveRange(0, count);
        return count > 0;
    }
}
