namespace kvo.engine.ui;

/// <summary>
/// Fades everything below it, takes away its touches, or makes its controls inactive. Invisible nodes still take touches;
/// without touches they stay visible but dead.
/// </summary>
public sealed class FadeGroup : Component
{
    [Template] float m_alpha = 1f;
    [Template] bool m_takesTouches = true;
    [Template] bool m_interactable = true;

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

    public bool Interactable
    {
        get => m_interactable;
        set => m_interactable = value;
    }
}
