namespace kvo.engine.ui;

/// <summary>Children side by side, from left to right.</summary>
public sealed class RowLayout : LayoutGroup
{
    [Template] float m_spacing;

    /// <summary>Between two children; negative lets them overlap.</summary>
    public float Spacing
    {
        get => m_spacing;
        set => m_spacing = value;
    }
}
