namespace kvo.engine.ui;

/// <summary>Children side by side, from left to right.</summary>
public sealed class RowLayout : LayoutGroup
{
    [Template] float m_spacing;

    /// <summary>The space between two children; a negative one lets them overlap.</summary>
    public float Spacing
    {
        get => m_spacing;
        set => m_spacing = value;
    }

    protected override void AddSettings(ref HashCode hash) => hash.Add(m_spacing);

    protected override Vector2 Measure(List<Placement> children)
    {
        var size = new Vector2(m_spacing * Math.Max(0, children.Count - 1), 0f);
        foreach (var child in children)
        {
            var space = SpaceOf(child);
            size = new Vector2(size.X + space.X, child.IsStretchedY() ? size.Y : Math.Max(size.Y, space.Y));
        }
        return size;
    }

    protected override void Arrange(List<Placement> children, Vector2 start)
    {
        float height = Measure(children).Y;
        float x = start.X;
        foreach (var child in children)
        {
            var space = SpaceOf(child);
            PutX(child, x);
            if (!child.IsStretchedY()) PutY(child, start.Y + (height - space.Y) * Align.Share().Y);
            x += space.X + m_spacing;
        }
    }
}
