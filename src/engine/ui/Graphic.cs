namespace kvo.engine.ui;

/// <summary>
/// Base of everything that a canvas shows: pictures, texts, figures. To write one, override <see cref="Fill"/>, and
/// use <see cref="Shade"/> for the colour, so that it includes fading and the states of controls.
/// </summary>
public abstract class Graphic : DrawComponent, IColored
{
    const float Far = 1e6f;
    static readonly Rect Everywhere = new(-Far, -Far, 2f * Far, 2f * Far);

    [Template] Color m_color = Color.White;
    [Template] bool m_takesTouches = true;
    readonly UiScope m_scope;
    Color m_shade;

    protected Graphic() => m_scope = new UiScope(this, withOwnObject: true);

    public override bool FollowsCanvas => Place.HasRect;

    public Color Color
    {
        get => m_color;
        set => m_color = value;
    }

    /// <summary>Whether touches stop here, also when it is transparent.</summary>
    public bool TakesTouches
    {
        get => m_takesTouches;
        set => m_takesTouches = value;
    }

    /// <summary>The canvas that shows it, or none in the world.</summary>
    public Canvas? Canvas => m_scope.Canvas;

    /// <summary>The tint that the state of a control adds to the colour.</summary>
    internal Color Tint { get; set; } = Color.White;

    /// <summary>The part of the world in which it may show; none while it is faded out.</summary>
    internal Rect? Opening
    {
        get
        {
            if (m_scope.Group is { FullAlpha: <= 0f }) return null;

            return m_scope.Mask?.Opening ?? Everywhere;
        }
    }

    /// <summary>Whether a touch at this point of the world stops here.</summary>
    internal bool IsHit(Vector2 world)
    {
        if (!StopsAt(world) || m_scope.Receiver is not { IsEffective: true }) return false;
        if (m_scope.Group is { LetsTouch: false }) return false;

        return m_scope.Mask is not { } mask || mask.Opening.Contains(world);
    }

    public sealed override void Draw(DrawList list)
    {
        float alpha = m_scope.Group?.FullAlpha ?? 1f;
        if (alpha <= 0f) return;

        m_shade = Tint.WithAlpha(Tint.A * alpha);
        if (m_scope.Mask is { } mask)
        {
            var opening = mask.Opening;
            if (opening.Width <= 0f || opening.Height <= 0f || !Covers(opening)) return;

            list.Clip = opening;
            if (mask.Edges is { IsEmpty: false } edges) list.Edges = edges;
        }
        Fill(list);
    }

    /// <summary>Adds the graphic's quads in world units.</summary>
    protected abstract void Fill(DrawList list);

    /// <summary>Returns a colour with everything that changes it at the moment, such as fading.</summary>
    protected uint Shade(Color color) => (color * m_shade).ToPremultiplied();

    /// <summary>
    /// Whether any part of the graphic is visible in this part of the world. Otherwise it isn't drawn.
    /// </summary>
    protected virtual bool Covers(Rect world) => world.Overlaps(RectMask.WorldRect(Place));

    /// <summary>Whether a point is hit; usually that is the whole rectangle, if it takes touches.</summary>
    protected virtual bool StopsAt(Vector2 world) => m_takesTouches && Place.Rect.Contains(Place.ToLocal(world));
}
