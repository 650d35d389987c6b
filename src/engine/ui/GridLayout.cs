namespace kvo.engine.ui;

/// <summary>Children in rows of equal cells.</summary>
public sealed class GridLayout : LayoutGroup
{
    [Template] Vector2 m_cell = new(100f);
    [Template] Vector2 m_spacing;

    /// <summary>How many columns; 0 takes as many as fit.</summary>
    [Template] int m_columns;

    public Vector2 Cell
    {
        get => m_cell;
        set => m_cell = value;
    }

    public Vector2 Spacing
    {
        get => m_spacing;
        set => m_spacing = value;
    }

    public int Columns
    {
        get => m_columns;
        set => m_columns = value;
    }
}
