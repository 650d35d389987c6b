namespace kvo.client.battle;

/// <summary>
/// Arranges gauges so that each of them can be read. Enemies crowd in front of a unit that blocks them, so their
/// gauges are moved below each other. Those of units make room for the face of a unit that stands just below.
/// </summary>
sealed class BarRows
{
    const int MostRows = 5;

    /// <summary>Two gauges that are closer than this would overlap, in field units.</summary>
    static readonly Vector2 Room = new(0.66f, 0.13f);

    /// <summary>A gauge that is closer than this to the middle of a face would cover it, in field units.</summary>
    static readonly Vector2 FaceRoom = new(0.54f, 0.26f);

    /// <summary>The middle of a unit's gauges, below its feet.</summary>
    const float UnitBarsMiddle = 0.19f;

    readonly List<Vector2> m_taken = [];
    readonly List<Vector2> m_faces = [];

    /// <summary>Begins a new frame: no place is taken yet.</summary>
    public void Clear()
    {
        m_taken.Clear();
        m_faces.Clear();
    }

    /// <summary>Notes where a face is. Call it for all faces before the first gauge.</summary>
    /// <param name="place">The middle of the face.</param>
    public void AddFace(Vector2 place) => m_faces.Add(place);

    /// <summary>Finds room for the two gauges of a unit.</summary>
    /// <param name="place">The place of its feet.</param>
    /// <returns>How far the gauges have to move to the side, in field units.</returns>
    public float AddUnit(Vector2 place)
    {
        float aside = 0f;
        foreach (var face in m_faces)
        {
            var away = Below(place, UnitBarsMiddle) - face;
            if (MathF.Abs(away.X) < FaceRoom.X && MathF.Abs(away.Y) < FaceRoom.Y)
                aside = away.X < 0f ? -FaceRoom.X - away.X : FaceRoom.X - away.X;
        }
        place.X += aside;
        m_taken.Add(place);
        m_taken.Add(Below(place, Room.Y));
        return aside;
    }

    // Hot: every enemy, every frame.
    /// <returns>How far the fighter's gauge has to sink to be free, in field units.</returns>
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
        // Slightly less than a row, because rows that only touch don't overlap.
        foreach (var taken in m_taken)
            if (MathF.Abs(taken.X - place.X) < Room.X && MathF.Abs(taken.Y - place.Y) < Room.Y * 0.99f) return true;
        return false;
    }
}
