namespace kvo.engine.ui;

/// <summary>Children in rows of equal cells, which set their size.</summary>
public sealed class GridLayout : LayoutGroup
{
    /// <summary>The size of a cell; 0, 0 takes the size of the first child.</summary>
    [Template] Vector2 m_cell;

    /// <summary>The space between cells; a negative one lets them overlap.</summary>
    [Template] Vector2 m_spacing;

    /// <summary>The number of columns; 0 takes as many as fit.</summary>
    [Template] int m_columns;

    public int Columns
    {
        get => m_columns;
        set => m_columns = value;
    }

    protected override void AddSettings(ref HashCode hash)
    {
        hash.Add(m_cell);
        hash.Add(m_spacing);
        hash.Add(m_columns);
    }

    protected override Vector2 Measure(List<Placement> children)
    {
        if (children.Count == 0) return Vector2.Zero;

        int columns = ColumnsFor(children);
        var counts = new Vector2(Math.Min(columns, children.Count), (children.Count + columns - 1) / columns);
        return counts * CellFor(children) + (counts - Vector2.One) * m_spacing;
    }

    protected override void Arrange(List<Placement> children, Vector2 start)
    {
        if (children.Count == 0) return;

        int columns = ColumnsFor(children);
        var cell = CellFor(children);
        for (int i = 0; i < children.Count; i++)
        {
            var child = children[i];
            if (m_cell != Vector2.Zero) child.Size = cell;
            PutX(child, start.X + i % columns * (cell.X + m_spacing.X));
            PutY(child, start.Y + i / columns * (cell.Y + m_spacing.Y));
        }
    }

    Vector2 CellFor(List<Placement> children) => m_cell != Vector2.Zero ? m_cell : children[0].Size;

    int ColumnsFor(List<Placement> children)
    {
        if (m_columns > 0) return m_columns;

        float width = Place.Size.X - Padding.Horizontal + m_spacing.X;
        return Math.Max(1, (int)((width + 0.01f) / Math.Max(1f, CellFor(children).X + m_spacing.X)));
    }
}
