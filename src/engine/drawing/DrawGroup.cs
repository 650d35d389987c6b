using kvo.engine.ui;

namespace kvo.engine.drawing;

/// <summary>Draws everything below it as one item: orders inside count only there, and so do sprite masks.</summary>
public sealed class DrawGroup : Component
{
    [Template] int m_order;
    [Template] int m_layer;
    readonly UiScope m_ui;

    public DrawGroup() => m_ui = new UiScope(this, withOwnObject: true);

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

    /// <summary>
    /// Whether it is faded out completely. Pictures of the world don't fade with their page, but they would be seen
    /// before it.
    /// </summary>
    internal bool IsInvisible => m_ui.Group is { FullAlpha: <= 0f };
}
