namespace kvo.client.battle;

/// <summary>
/// Enemies crowd before whoever holds them up. Their gauges then stand one below the other, so that each can be read.
/// </summary>
sealed class BarRows
{
    const int MostRows = 5;

    /// <summary>So near to each other two gauges would overlap, in field units.</summary>
    static readonly Vector2 Room = new(0.66f, 0.13f);

    readonly List<Vector2> m_taken = [];

    /// <summary>A new frame, in which nobody has a gauge yet.</summary>
    public void Clear() => m_taken.Clear();

    /// <summary>A unit has two, and they stay where they are.</summary>
    public void AddUnit(Vector2 place)
    {
        m_taken.Add(place);
        m_taken.Add(Below(place, Room.Y));
    }

    // Hot: every enemy, every frame.
    /// <returns>How far his gauge has to sink to be free, in field units.</returns>
    public float AddEnemy(Vector2 place)
    {
        float lowered = 0f;
        for (int row = 1; row < MostRows && IsTaken(Below(place, lowered)); row++) lowered += Room.Y;
        m_taken.Add(Below(place, lowered));
        return lowered;
    }

    static Vector2 Below(Vector2 place, float way) => place - new Vector2(0f, way);

    bool IsTaken(Vector2 place)
    {
        // A hair less than a row: rows that touch are free.
        foreach (var taken in m_taken)
            if (MathF.Abs(taken.X - place.X) < Room.X && MathF.Abs(taken.Y - place.Y) < Room.Y * 0.99f) return true;
        return false;
    }
}
