namespace kvo.engine.drawing;

/// <summary>Draws everything below it as one item: orders inside count only there, and so do sprite masks.</summary>
public sealed class DrawGroup : Component
{
    [Template] int m_order;
    [Template] int m_layer;

    public int Order
    {
        get => m_order;
        set => m_order = value;
    }

    public int Layer
    {
        get => m_layer;
        set => m_layer = value;
    }

    internal DrawScope Scope { get; } = new();
}
