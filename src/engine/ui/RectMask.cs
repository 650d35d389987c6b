namespace kvo.engine.ui;

/// <summary>Cuts everything below it at the edges of its rectangle. What is cut off can't be touched either.</summary>
public sealed class RectMask : Component
{
    readonly UiScope m_scope;

    public RectMask() => m_scope = new UiScope(this, withOwnObject: false);

    /// <summary>The visible part of the world, after this mask and all masks above it.</summary>
    internal Rect Opening
    {
        get
        {
            var own = WorldRect(Place);
            return m_scope.Mask is { } above ? own.Common(above.Opening) : own;
        }
    }

    /// <summary>
    /// How far the content fades at the lower and the upper edge, in units of the mask. Scroll views set this; where
    /// nothing is hidden, nothing fades.
    /// </summary>
    internal (float Below, float Above) Fading { get; set; }

    /// <summary>The edges at which the content fades: those of the nearest mask that has any.</summary>
    internal SoftEdges Edges
    {
        get
        {
            if (Fading == default) return m_scope.Mask?.Edges ?? default;

            var own = WorldRect(Place);
            float perUnit = own.Height / Math.Max(1f, Place.Rect.Height);
            return new SoftEdges(own.Y, own.Top, Fading.Below * perUnit, Fading.Above * perUnit);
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
}
