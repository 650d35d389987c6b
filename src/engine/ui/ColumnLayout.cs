namespace kvo.engine.ui;

/// <summary>Children one below the other.</summary>
public sealed class ColumnLayout : LayoutGroup
{
    [Template] float m_spacing;

    /// <summary>Between two children; negative lets them overlap.</summary>
    public float Spacing
    {
        get => m_spacing;
        set => m_spacing = value;
    }
}
