#pragma warning disable CS0414, CS0169 // filled by templates
using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>
/// Shows a part of a larger content that the finger moves. It runs on unscaled time and moves in its late hook, so an
/// heir that overrides <see cref="OnLateFrame"/> and calls the base first sees the result. The handlers may be replaced.
/// </summary>
public class ScrollView : Component, IPossibleDrag, IDragBegin, IDrag, IDragEnd, IWheel
{
    [Template] Placement m_content = null!;

    /// <summary>The shown area; this object, when none is named.</summary>
    [Template] Placement? m_viewport = null;
    [Template] bool m_horizontal;
    [Template] bool m_vertical = true;
    [Template] bool m_inertia = true;
    [Template] bool m_elastic = true;
    [Template] float m_wheelStep = 60f;

    /// <summary>Shows place and size of the visible part along its parent's height.</summary>
    [Template] Placement? m_thumb = null;
    [Template] BoundEvent<Vector2> m_changed = new();

    public Placement Content
    {
        get => m_content;
        set => m_content = value;
    }

    public Placement Viewport
    {
        get => m_viewport ?? Place;
        set => m_viewport = value;
    }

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

    /// <summary>Whether the content can be pulled beyond its ends and springs back.</summary>
    public bool IsElastic
    {
        get => m_elastic;
        set => m_elastic = value;
    }

    /// <summary>Canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 is the left end, 1 the right one.</summary>
    public float HorizontalPosition { get; set; }

    /// <summary>1 is the top, 0 the bottom.</summary>
    public float VerticalPosition { get; set; } = 1f;

    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set
        {
            HorizontalPosition = value.X;
            VerticalPosition = value.Y;
        }
    }

    /// <summary>The normalised position, at every real change.</summary>
    public BoundEvent<Vector2> Changed => m_changed;

    public void StopMovement() => Velocity = Vector2.Zero;

    public virtual void OnPossibleDrag(PointerEvent pointer) { }
    public virtual void OnBeginDrag(PointerEvent pointer) { }
    public virtual void OnDrag(PointerEvent pointer) { }
    public virtual void OnEndDrag(PointerEvent pointer) { }
    public virtual void OnWheel(PointerEvent pointer) { }

    protected override void OnEnable() { }
    protected override void OnDisable() { }
    protected override void OnLateFrame() { }
}
