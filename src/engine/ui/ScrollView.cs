using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>
/// Shows a part of a larger content that the finger moves. It uses unscaled time and moves in its late hook, so
/// derived classes that override <see cref="OnLateFrame"/> and call the base method first see the result. The handlers
/// can be replaced. <c>ScrollView.Motion.cs</c> holds ends, inertia and springs.
/// </summary>
public partial class ScrollView : Component, IPossibleDrag, IDragBegin, IDrag, IDragEnd, IWheel
{
    /// <summary>What is scrolled; its parent is the viewport.</summary>
    [Template] Placement m_content = null!;
    [Template] bool m_horizontal;
    [Template] bool m_vertical = true;
    [Template] bool m_inertia = true;

    /// <summary>Whether the content can be pulled beyond its ends and springs back.</summary>
    [Template] bool m_elastic = true;

    /// <summary>How many canvas units a step of the wheel scrolls.</summary>
    [Template] float m_wheelStep = 60f;

    /// <summary>Shows place and size of the visible part along the height of its parent, the track.</summary>
    [Template] Placement? m_thumb = null;
    [Template] BoundEvent<Vector2> m_changed = new();

    public Placement Content
    {
        get => m_content;
        set => m_content = value;
    }

    /// <summary>The shown area, directly around the content.</summary>
    public Placement Viewport => m_content.Parent ?? Place;

    public bool Horizontal
    {
        get => m_horizontal;
        set => m_horizontal = value;
    }

    public bool Vertical
    {
        get => m_vertical;
        set => m_vertical = value;
    }

    /// <summary>Whether the content runs on after the finger has left.</summary>
    public bool HasInertia
    {
        get => m_inertia;
        set => m_inertia = value;
    }

    /// <summary>The speed in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>
    /// The place from left to right: 0 is the left end, 1 the right one. Content that fits rests at 0.
    /// </summary>
    public float HorizontalPosition
    {
        get => Hidden.X > 0f ? PartOf(Hidden.X, Viewport.Rect.X - ContentRect.X) : 0f;
        set => SendContent(new Vector2(Viewport.Rect.X - value * Hidden.X - ContentRect.X, 0f));
    }

    /// <summary>The place from bottom to top: 1 is the top, 0 the bottom. Content that fits rests at 1.</summary>
    public float VerticalPosition
    {
        get => Hidden.Y > 0f ? PartOf(Hidden.Y, Viewport.Rect.Y - ContentRect.Y) : 1f;
        set => SendContent(new Vector2(0f, Viewport.Rect.Y - value * Hidden.Y - ContentRect.Y));
    }

    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    /// <summary>
    /// Raised in the late hook of each frame in which the content has moved, or was shown again after it had moved. The
    /// value is <see cref="NormalizedPosition"/>.
    /// </summary>
    public BoundEvent<Vector2> Changed => m_changed;

    /// <summary>Scrolls until something inside is completely visible, but no farther.</summary>
    public void Reveal(Placement inside)
    {
        GameHost.Running.Layout.RunBelow(Viewport.Object);
        var (view, shown) = (Viewport.Rect, inside.Rect);
        var from = Viewport.ToLocal(inside.ToWorld(shown.Min));
        var to = Viewport.ToLocal(inside.ToWorld(shown.Max));
        MoveContent(
            new Vector2(WayInto(from.X, to.X, view.X, view.Right), WayInto(from.Y, to.Y, view.Y, view.Top)));
    }

    /// <summary>
    /// Moves the content smoothly, as far as its ends allow. If it is still gliding, this way is added to the rest.
    /// </summary>
    public void GlideBy(Vector2 way)
    {
        Velocity = Vector2.Zero;
        way += m_wheelWay;
        m_wheelWay = way + OverrunAfter(way);
    }

    public void StopMovement() => Velocity = m_wheelWay = Vector2.Zero;

    public virtual void OnPossibleDrag(PointerEvent pointer) => StopMovement();

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (!IsEffective) return;

        m_isDragging = true;
        m_dragStart = PointIn(pointer.Position);
        m_contentStart = m_content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!m_isDragging || !IsEffective) return;

        var wanted = m_contentStart + PointIn(pointer.Position) - m_dragStart;
        MoveContent(Resist(wanted - m_content.AnchoredPosition));
    }

    public virtual void OnEndDrag(PointerEvent pointer) => m_isDragging = false;

    public virtual void OnWheel(PointerEvent pointer)
    {
        var steps = pointer.Wheel;
        // A list that is only horizontal also follows the usual wheel.
        if (!m_vertical && steps.X == 0f) steps = new Vector2(-steps.Y, 0f);
        GlideBy(new Vector2(-steps.X, -steps.Y) * m_wheelStep);
    }

    protected override void OnCreate() => m_known = Measures;

    protected override void OnEnable()
    {
        m_lastPosition = m_content.AnchoredPosition;
        ShowThumb();
        FadeEdges();
    }

    protected override void OnDisable()
    {
        m_isDragging = false;
        StopMovement();
    }

    protected override void OnLateFrame()
    {
        Run(Clock.UnscaledFrameTime);
        ReportChange();
    }

    static float WayInto(float min, float max, float viewMin, float viewMax) =>
        min < viewMin ? viewMin - min : max > viewMax ? viewMax - max : 0f;

    /// <summary>Turns a point of the screen into the viewport's units.</summary>
    Vector2 PointIn(Vector2 screen) => Camera.Main is { } camera ? Viewport.ToLocal(camera.ToWorld(screen)) : screen;
}
