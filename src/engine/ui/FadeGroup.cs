namespace kvo.engine.ui;

/// <summary>
/// Fades everything below it, takes away its touches, or makes its controls inactive. Nodes that are invisible still
/// take touches, and nodes without touches stay visible.
/// </summary>
public sealed class FadeGroup : Component, IFaded
{
    [Template] float m_alpha = 1f;
    [Template] bool m_takesTouches = true;
    [Template] bool m_interactable = true;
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

    public bool Interactable
    {
        get => m_interactable;
        set
        {
            if (m_interactable == value) return;

            m_interactable = value;
            RefreshControls();
        }
    }

    // The product of this group and all groups above it.
    internal float FullAlpha => m_scope.Group is { } above ? m_alpha * above.FullAlpha : m_alpha;
    internal bool LetsTouch => m_takesTouches && (m_scope.Group?.LetsTouch ?? true);
    internal bool LetsUse => m_interactable && (m_scope.Group?.LetsUse ?? true);

    protected override void OnEnable()
    {
        GameHost.Current?.NoteTreeChange();
        if (!m_interactable) RefreshControls();
    }

    protected override void OnDisable()
    {
        GameHost.Current?.NoteTreeChange();
        if (!m_interactable) RefreshControls();
    }

    void RefreshControls()
    {
        foreach (var control in Object.GetAllBelow<Control>(withInactive: false)) control.Refresh();
    }
}
