namespace kvo.engine.colliders;

/// <summary>All enabled colliders, in the order of their creation.</summary>
public sealed class ColliderSystem
{
    readonly List<Collider> m_colliders = [];
    long m_created;

    public static ColliderSystem Current => GameHost.Running.Colliders;

    internal long NextOrder() => ++m_created;

    internal void Add(Collider collider)
    {
        int place = m_colliders.Count;
        while (place > 0 && m_colliders[place - 1].Order > collider.Order) place--;
        m_colliders.Insert(place, collider);
    }

    internal void Remove(Collider collider) => m_colliders.Remove(collider);

    /// <summary>Reports new entries, once in each step. Listeners may enable and disable colliders.</summary>
    internal void Run()
    {
        for (int i = 0; i < m_colliders.Count; i++) m_colliders[i].ReportEntries(m_colliders);
    }
}
