namespace kvo.engine.ui;

/// <summary>
/// Fades everything below it, or takes away its touches. Nodes that are invisible still take touches, and nodes without
/// touches stay visible.
/// </summary>
public sealed class FadeGroup : Component, IFaded
{
    [Template] float m_alpha = 1f;
    [Template] bool m_takesTouches = true;
    readonly UiScope m_scope;

    public FadeGroup() => m_scope = new UiScope(this, withOwnObject: false);

    public float Alpha
    {
        get => m_alpha;
        set => m_alpha = value;
    }

    public bool TakesTouches
    {
        get => m_takesTouches;
        set => m_takesTouches = value;
    }

    // The product of this group and all groups above it.
    internal float FullAlpha => m_scope.Group is { } above ? m_alpha * above.FullAlpha : m_alpha;
    internal bool LetsTouch => m_takesTouches && (m_scope.Group?.LetsTouch ?? true);
}
