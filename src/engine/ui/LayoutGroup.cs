namespace kvo.engine.ui;

/// <summary>
/// Places the active children in sibling order, by their size and scale. It works after the late hooks of a frame in
/// which something changed, or at once with <see cref="LayoutNow"/>.
/// </summary>
public abstract class LayoutGroup : Component
{
    [Template] Padding m_padding = new();
    [Template] Align m_align;

    public Padding Padding => m_padding;

    public Align Align
    {
        get => m_align;
        set => m_align = value;
    }

    /// <summary>Lays out this object and everything below it.</summary>
    public void LayoutNow() => Layout.Now(Object);
}
