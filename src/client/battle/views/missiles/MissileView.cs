namespace kvo.client.battle;

/// <summary>
/// An arrow, a stone or a spell, turned in the direction of its flight. A beam is stretched between its two ends.
/// </summary>
sealed class MissileView : IReusedView
{
    /// <summary>Later missiles lie in front of earlier ones. After this many the depth begins anew.</summary>
    const int Depths = 1000;

    /// <summary>Missiles are drawn flying to the left, the direction in which all figures look.</summary>
    const float DrawnAngle = 180f;

    readonly MultiDrawObject m_drawing;
    readonly LineView? m_line;
    readonly Placement? m_head;
    readonly Placement? m_tail;
    Missile m_missile = null!;

    /// <summary>The number of the shot. Missiles are used again, so this tells one shot from the next.</summary>
    int m_number;
    Glide m_glide;
    Vector2 m_place;

    public MissileView(MultiDrawObject drawing)
    {
        m_drawing = drawing;
        m_line = drawing.Object.GetBelow<LineView>();
        m_head = drawing.Object.FindBelow("head")?.Place;
        m_tail = drawing.Object.FindBelow("tail")?.Place;
    }

    public bool Shows(Missile missile) => missile == m_missile && missile.Number == m_number;

    public void Begin(Missile missile, float size)
    {
        (m_missile, m_number) = (missile, missile.Number);
        m_glide.Begin(PlaceOf(missile));
        // It has flown for a step or more before it is seen.
        m_place = missile.ShotPos;
        m_drawing.Place.LocalScale = m_drawing.Scale * new Vector3(size, size, 1f);
        m_drawing.Place.LocalAngles = Vector3.Zero;
        PointTo(missile.TargetPos - missile.Position);
        Put();
        Follow();
        m_drawing.Play();
    }

    /// <summary>Follows the missile. When it has landed, its last animation still plays to the end.</summary>
    // Hot: every missile, every frame.
    public bool Update()
    {
        bool hasLanded = !Shows(m_missile) || m_missile.GetState() == Missile.State.Lost;
        if (hasLanded) return !m_drawing.IsEndless && !m_drawing.IsOver;

        if (m_missile.IsHidden) m_drawing.Show(false);
        else Follow();
        return true;
    }

    public void End() => m_drawing.Show(false);

    /// <summary>The place where a missile is drawn. Something thrown rises and falls on its way.</summary>
    static Vector2 PlaceOf(Missile missile) => missile.Position + new Vector2(0f, missile.Lift);

    void Follow()
    {
        if (m_missile is LaserMissile beam) Span(beam);
        else Fly();
    }

    void Fly()
    {
        var place = m_glide.Follow(PlaceOf(m_missile));
        // One that flies back doesn't turn round.
        if (m_missile.GetState() != Missile.State.ReturnShotPos) PointTo(place - m_place);
        m_place = place;
        Put();
    }

    void PointTo(Vector2 way)
    {
        if (m_missile.Row.fixedOrientation || way == Vector2.Zero) return;

        if (m_missile.Row.trajectory is eMissileTrajectory.Straight or eMissileTrajectory.Arrow)
            m_drawing.Place.LocalAngles =
                new Vector3(0f, 0f, MathF.Atan2(way.Y, way.X) * (180f / MathF.PI) - DrawnAngle);
    }

    void Put() => m_drawing.Place.LocalPosition = new Vector3(m_place, -(m_number % Depths) / (float)Depths);

    void Span(LaserMissile beam)
    {
        m_line?.SetPoints(new Vector3(beam.Tail, 0f), new Vector3(beam.Head, 0f));
        m_head?.Position = new Vector3(beam.Head, m_head.WorldZ);
        m_tail?.Position = new Vector3(beam.Tail, m_tail.WorldZ);
    }
}
