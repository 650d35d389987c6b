namespace kvo.battle;

/// <summary>The lamps that the player guards.</summary>
public sealed class CoreManager
{
    readonly List<Vector2> m_cores = [];

    public IReadOnlyList<Vector2> Cores => m_cores;

    public void Add(Vector2 position) => m_cores.Add(position);

    /// <summary>
    /// The distance to the nearest lamp, as 100 times its square in field units. The largest possible number when
    /// there is none.
    /// </summary>
    public int GetCoreDistance(Vector2 target)
    {
        int nearest = int.MaxValue;
        foreach (var core in m_cores)
        {
            float x = core.X - target.X;
            float y = core.Y - target.Y;
            nearest = Math.Min(nearest, StableMath.ToInt((x * x + y * y) * 100));
        }
        return nearest;
    }
}
