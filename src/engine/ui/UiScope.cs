namespace kvo.engine.ui;

/// <summary>
/// Everything above a UI node that affects it: its canvas, receiver, group and mask. It is updated when the tree has
/// changed.
/// </summary>
sealed class UiScope(Component owner, bool withOwnObject)
{
    long m_knownTree = -1;
    Canvas? m_canvas;
    TouchReceiver? m_receiver;
    FadeGroup? m_group;
    RectMask? m_mask;

    public Canvas? Canvas => Update().m_canvas;

    /// <summary>The nearest receiver, enabled or not.</summary>
    public TouchReceiver? Receiver => Update().m_receiver;

    public FadeGroup? Group => Update().m_group;
    public RectMask? Mask => Update().m_mask;

    // Hot: every graphic, every frame.
    UiScope Update()
    {
        long tree = GameHost.Current?.TreeVersion ?? 0;
        if (m_knownTree == tree) return this;

        m_knownTree = tree;
        m_canvas = null;
        m_receiver = null;
        m_group = null;
        m_mask = null;
        var start = owner.Object;
        for (var at = withOwnObject ? start : start.Parent; at != null; at = at.Parent) Look(at, isOwn: at == start);
        return this;
    }

    void Look(SceneObject at, bool isOwn)
    {
        var components = at.Components;
        for (int i = 0; i < components.Count; i++)
        {
            if (components[i].IsDestroyed) continue;

            switch (components[i])
            {
                case Canvas canvas: m_canvas ??= canvas; break;
                case TouchReceiver receiver: m_receiver ??= receiver; break;
                case FadeGroup { IsEffective: true } group: m_group ??= group; break;
                // A picture on the mask's own object is its frame and not its content.
                case RectMask { IsEffective: true } mask when !isOwn: m_mask ??= mask; break;
            }
        }
    }
}
