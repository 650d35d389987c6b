namespace kvo.engine.ui;

/// <summary>Of its toggles one is on at a time.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>A tap on the one that is on switches it off.</summary>
    [Template] bool m_allowsNone;

    public bool AllowsNone
    {
        get => m_allowsNone;
        set => m_allowsNone = value;
    }
}
