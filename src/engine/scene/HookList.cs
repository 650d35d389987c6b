namespace kvo.engine.scene;

/// <summary>
/// The components of one phase, by the order number of their class, and then in the order in which they became active.
/// Components that become active during the phase take part from the next one on.
/// </summary>
sealed class HookList(Action<Component> call)
{
    readonly record struct Entry(Component Component, int Order, long Since);

    readonly List<Entry> m_entries = [];
    readonly List<Entry> m_joining = [];

    public void Join(Component component) =>
        m_joining.Add(new(component, component.Hooks.Order, component.ActiveSince));

    // Hot: every component, every phase.
    public void Run()
    {
        foreach (var entry in m_joining) Insert(entry);
        m_joining.Clear();

        int kept = 0;
        int count = m_entries.Count;
        for (int i = 0; i < count; i++)
        {
            var entry = m_entries[i];
            if (!IsValid(entry)) continue;

            if (kept != i) m_entries[kept] = entry;
            kept++;
            call(entry.Component);
        }
        m_entries.RemoveRange(kept, count - kept);
    }

    /// <summary>
    /// Runs hooks that come only once. Components that were called are removed, those that were added meanwhile are
    /// kept. False when there were none.
    /// </summary>
    public bool RunOnce()
    {
        if (m_joining.Count == 0) return false;

        Run();
        m_entries.Clear();
        return true;
    }

    static bool IsValid(Entry entry) => entry.Component.IsEffective && entry.Component.ActiveSince == entry.Since;

    void Insert(Entry entry)
    {
        int place = m_entries.Count;
        while (place > 0 && m_entries[place - 1].Order > entry.Order) place--;
        m_entries.Insert(place, entry);
    }
}
