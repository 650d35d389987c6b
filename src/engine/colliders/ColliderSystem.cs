namespace kvo.engine.colliders;

/// <summary>All enabled colliders, in the order of their creation.</summary>
public sealed class ColliderSystem
{
    readonly List<Collider> m_colliders = [];
    long m_created;

    public static ColliderSystem Current => GameHost.Running.Colliders;

    /// <summary>
    /// Fills a list with all colliders on a ray, nearest first; equally near ones are in the order of their creation.
    /// Movements within this frame are included.
    /// </summary>
    public void CastRay(Vector2 from, Vector2 direction, float length, List<RayHit> hits)
    {
        hits.Clear();
        float distance = MathF.Sqrt(direction.X * direction.X + direction.Y * direction.Y);
        var way = distance == 0f
            ? Vector2.Zero : new Vector2(direction.X / distance * length, direction.Y / distance * length);
        foreach (var collider in m_colliders)
        {
            if (collider.Intersect(from, way) is not { } share) continue;

            var hit = new RayHit(collider, share * length);
            int place = hits.Count;
            while (place > 0 && hits[place - 1].Distance > hit.Distance) place--;
            hits.Insert(place, hit);
        }
    }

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
