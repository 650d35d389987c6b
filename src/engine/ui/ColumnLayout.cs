/*
 * Stacks children downwards: Measure gives the size of the whole column, and Arrange uses its
 * width to align each child.
 */
namespace kvo.engine.ui;

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout : LayoutGroup
{
    /// <summary>The space between two children; a negative one lets them overlap.</summary>
    [Template] float m_spacing;

    protected override void AddSettings(ref HashCode hash) => hash.Add(m_spacing);

    protected override Vector2 Measure(List<Placement> children)
    {
        // Max keeps an empty column at height 0. Three children of height 10 with spacing 5 need
        // 10 + 30 = 40.
        var size = new Vector2(0f, m_spacing * Math.Max(0, children.Count - 1));
        foreach (var child in children)
        {
            var space = SpaceOf(child);
            size = new Vector2(child.IsStretchedX() ? size.X : Math.Max(size.X, space.X), size.Y + space.Y);
        }
        return size;
    }

    protected override void Arrange(List<Placement> children, Vector2 start)
    {
        float width = Measure(children).X;
        float y = start.Y;
        foreach (var child in children)
        {
            var space = SpaceOf(child);
            PutY(child, y);
            // Alignment works within the widest unstretched child: a width of 40 in a column of
            // 100, centred, starts at start.X + 30.
            if (!child.IsStretchedX()) PutX(child, start.X + (width - space.X) * Align.Share().X);
            y += space.Y + m_spacing;
        }
    }
}
