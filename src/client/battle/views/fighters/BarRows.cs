namespace kvo.client.battle;

/// <summary>
/// Where gauges stand, so that each can be read. Enemies crowd before whoever holds them up: theirs stand one below the
/// other. Those of units make room for the face of whoever stands just below.
/// </summary>
sealed class BarRows
{
    const int MostRows = 5;

    /// <summary>So near to each other two gauges would overlap, in field units.</summary>
    static readonly Vector2 Room = new(0.66f, 0.13f);

    /// <summary>So near to the middle of a face a gauge would lie on it.</summary>
    static readonly Vector2 FaceRoom = new(0.54f, 0.26f);

    /// <summary>The middle of a unit's gauges, below its feet.</summary>
    const float UnitBarsMiddle = 0.19f;

    readonly List<Vector2> m_taken = [];
    readonly List<Vector2> m_faces = [];

    /// <summary>A new frame, in which nobody has a gauge yet.</summary>
    public void Clear()
    {
        m_taken.Clear();
        m_faces.Clear();
    }

    /// <param name="place">Its middle. All faces are there before the first gauge.</param>
    public void AddFace(Vector2 place) => m_faces.Add(place);

    /// <summary>A unit has two.</summary>
    /// <param name="place">Of its feet.</param>
    /// <returns>How far they have to go to the side, in field units.</returns>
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
