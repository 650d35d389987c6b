using kvo.engine.animators;
using kvo.engine.input;

namespace kvo.engine.ui;

public enum ControlState { Normal, Pressed, Selected, Disabled }

/// <summary>
/// A control that can be touched and shows its state: by a picture, a tint, or a trigger of the animator on the same
/// object, called like the state. A component that isn't enabled is no control at all; one that isn't interactable
/// looks disabled and ignores touches.
/// </summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    [Template] bool m_interactable = true;

    /// <summary>The graphic whose look changes; by default the one on the same object.</summary>
    [Template] Graphic? m_face = null;
    [Template] Sprite? m_pressed = null;
    [Template] Sprite? m_selected = null;
    [Template] Sprite? m_disabled = null;
    [Template] Color m_normalTint = Color.White;
    [Template] Color m_pressedTint = Color.White;
    [Template] Color m_selectedTint = Color.White;
    [Template] Color m_disabledTint = Color.White;

    /// <summary>How far everything on the control moves down while it is pressed.</summary>
    [Template] float m_sink;

    /// <summary>The opacity of everything on the control while it is disabled.</summary>
    [Template] float m_fade = 1f;

    /// <summary>Tints what is still visible then, for white letters on a pale background.</summary>
    [Template] Color m_fadeTint = Color.White;

    bool m_isHeld;
    bool m_isInside;
    float m_sunk;
    float m_faded = 1f;

    public bool Interactable
    {
        get => m_interactable;
        set
        {
            if (m_interactable == value) return;

            m_interactable = value;
            Refresh();
        }
    }

    public ControlState State { get; private set; }

    /// <summary>Whether the control was used last. The next press elsewhere ends that.</summary>
    public bool IsSelected { get; private set; }

    /// <summary>The graphic that shows the state.</summary>
    public Graphic? Face
    {
        get => m_face ?? Get<Graphic>();
        set => m_face = value;
    }

    /// <summary>
    /// Whether every state looks like the disabled one. A change shows after the component was disabled and enabled.
    /// </summary>
    public bool LooksDisabled { get; set; }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        m_isHeld = m_isInside = true;
        if (Interactable) PointerSystem.Current.Select(this);
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent pointer)
    {
        m_isHeld = false;
        Refresh();
    }

    public virtual void OnPointerEnter(PointerEvent pointer)
    {
        m_isInside = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerEvent pointer)
    {
        m_isInside = false;
        Refresh();
    }

    internal void SetSelected(bool isSelected)
    {
        IsSelected = isSelected;
        OnSelectedChange();
        Refresh();
    }

    /// <summary>Shows the present state, if it isn't shown yet.</summary>
    internal void Refresh()
    {
        var state = FindState();
        if (State == state || !IsEffective) return;

        State = state;
        Show(state);
    }

    protected virtual void OnSelectedChange() { }

    protected override void OnEnable()
    {
        State = FindState();
        Show(State);
    }

    protected override void OnDisable()
    {
        m_isHeld = m_isInside = false;
        Sink(0f);
    }

    ControlState FindState()
    {
        if (!Interactable) return ControlState.Disabled;
        if (m_isHeld && m_isInside) return ControlState.Pressed;

        return IsSelected ? ControlState.Selected : ControlState.Normal;
    }

    void Show(ControlState state)
    {
        var look = LooksDisabled ? ControlState.Disabled : state;
        if (Face is { } face)
        {
            face.Tint = TintOf(look);
            if (face is ImageView image) image.StateSprite = SpriteOf(look);
        }
        Get<Animator>()?.SetTrigger(look.ToString());
        Sink(look == ControlState.Pressed ? m_sink : 0f);
        Fade(look == ControlState.Disabled ? m_fade : 1f);
    }

    /// <summary>Moves everything on the control, even if code has moved it meanwhile.</summary>
    void Sink(float depth)
    {
        if (m_sunk == depth) return;

        foreach (var child in Object.ChildList) child.Place.AnchoredPosition += new Vector2(0f, m_sunk - depth);
        m_sunk = depth;
    }

    void Fade(float alpha)
    {
        if (m_faded == alpha) return;

        m_faded = alpha;
        foreach (var child in Object.ChildList)
            foreach (var graphic in child.GetAllBelow<Graphic>())
                graphic.Tint = (alpha < 1f ? m_fadeTint : Color.White).WithAlpha(alpha);
    }

    Color TintOf(ControlState look) => look switch
    {
        ControlState.Pressed => m_pressedTint,
        ControlState.Selected => m_selectedTint,
        ControlState.Disabled => m_disabledTint,
        _ => m_normalTint,
    };

    Sprite? SpriteOf(ControlState look) => look switch
    {
        ControlState.Pressed => m_pressed,
        ControlState.Selected => m_selected,
        ControlState.Disabled => m_disabled,
        _ => null,
    };
}
