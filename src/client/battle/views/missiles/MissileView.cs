namespace kvo.client.battle;

/// <summary>
/// An arrow, a stone or a spell, turned in the direction of its flight. A beam is stretched between its two ends.
/// </summary>
sealed class MissileView
{
    /// <summary>Later missiles lie in front of earlier ones. After this many the depth begins anew.</summary>
    const int Depths = 1000;

    /// <summary>Missiles are drawn flying to the left, the direction in which all figures look.</summary>
    const float DrawnAngle = 180f;

    readonly MultiDrawObject m_drawing;
    readonly LineView? m_line;
    readonly Placement? m_head;
    readonly Placement? m_tail;
    Glide m_glide;
    Vector2 m_place;

    public MissileView(MultiDrawObject drawing, string path)
    {
        m_drawing = drawing;
        Path = path;
        m_line = drawing.Object.GetBelow<LineView>();
        m_head = drawing.Object.FindBelow("head")?.Place;
        m_tail = drawing.Object.FindBelow("tail")?.Place;
    }

    /// <summary>The path of its template.</summary>
    public string Path { get; }
    public Missile? Missile { get; private set; }

    /// <summary>
    /// The number of the shot. Views of missiles are used again, so this tells one shot from the next.
    /// </summary>
    public int Number { get; private set; }
    public long SeenInFrame { get; set; }

    /// <summary>Whether the missile has landed while its last animation is still playing.</summary>
    public bool IsFinishing => Missile == null && !m_drawing.IsEndless && !m_drawing.IsOver;

    public void Begin(Missile missile, float size)
    {
        (Missile, Number) = (missile, missile.Number);
        m_glide.Begin(PlaceOf(missile));
        m_place = missile.Position;
        m_drawing.Place.LocalScale = m_drawing.Scale * new Vector3(size, size, 1f);
        PointTo(missile, missile.TargetPos - missile.Position);
        Put();
        m_drawing.Play();
    }

    // Hot: every missile, every frame.
    public void Update()
    {
        if (Missile is not { } missile) return;
        if (missile.IsHidden)
        {
            m_drawing.Show(false);
            return;
        }
        if (missile is LaserMissile beam)
        {
            Span(beam);
            return;
        }
        var place = m_glide.Follow(PlaceOf(missile));
        PointTo(missile, place - m_place);
        m_place = place;
        Put();
    }

    /// <summary>Called when the missile has hit or missed.</summary>
    public void Land() => Missile = null;

    public void End() => m_drawing.Show(false);

    /// <summary>The place where a missile is drawn. Something thrown rises and falls on its way.</summary>
    static Vector2 PlaceOf(Missile missile) => missile.Position + new Vector2(0f, missile.Lift);

    void PointTo(Missile missile, Vector2 way)
    {
        if (missile.Row.fixedOrientation || way == Vector2.Zero) return;

        if (missile.Row.trajectory is eMissileTrajectory.Straight or eMissileTrajectory.Arrow)
            m_drawing.Place.LocalAngles =
                new Vector3(0f, 0f, MathF.Atan2(way.Y, way.X) * (180f / MathF.PI) - DrawnAngle);
    }

    void Put() => m_drawing.Place.LocalPosition = new Vector3(m_place, -(Number % Depths) / (float)Depths);

    void Span(LaserMissile beam)
    {
        m_line?.SetPoints(new Vector3(beam.Tail, 0f), new Vector3(beam.Head, 0f));
        m_head?.Position = new Vector3(beam.Head, m_head.WorldZ);
        m_tail?.Position = new Vector3(beam.Tail, m_tail.WorldZ);
    }
}
