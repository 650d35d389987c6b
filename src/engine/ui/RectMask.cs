namespace kvo.engine.ui;

/// <summary>Nothing below it shows or can be touched outside of its rectangle.</summary>
public sealed class RectMask : Component
{
    readonly UiScope m_scope;

    public RectMask() => m_scope = new UiScope(this, withOwnObject: false);

    /// <summary>The part of the world that the mask leaves, together with all masks above it.</summary>
    internal Rect Opening
    {
        get
        {
            var own = WorldRect(Place);
            return m_scope.Mask is { } above ? own.Common(above.Opening) : own;
        }
    }

    internal static Rect WorldRect(Placement place)
    {
        Span<Vector2> corners = stackalloc Vector2[4];
        place.GetWorldCorners(corners);
        var min = Vector2.Min(Vector2.Min(corners[0], corners[1]), Vector2.Min(corners[2], corners[3]));
        var max = Vector2.Max(Vector2.Max(corners[0], corners[1]), Vector2.Max(corners[2], corners[3]));
        return Rect.FromCorners(min, max);
    }

    protected override void OnEnable() => GameHost.Current?.NoteTreeChange();
    protected override void OnDisable() => GameHost.Current?.NoteTreeChange();
}
