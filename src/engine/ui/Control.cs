#pragma warning disable CS0414, CS0169 // filled by templates
using kvo.engine.input;

namespace kvo.engine.ui;

public enum ControlState { Normal, Highlighted, Pressed, Selected, Disabled }

/// <summary>
/// What can be used with a finger and shows its state: by a picture, a tint, or a trigger of the animator beside it.
/// Being enabled and being interactable are two things: a disabled component is no control at all, one that isn't
/// interactable shows it and ignores the finger.
/// </summary>
public abstract class Control : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    [Template] bool m_interactable = true;

    /// <summary>What changes its look; the graphic beside the control, when none is named.</summary>
    [Template] Graphic? m_face = null;
    [Template] Sprite? m_highlighted = null;
    [Template] Sprite? m_pressed = null;
    [Template] Sprite? m_selected = null;
    [Template] Sprite? m_disabled = null;
    [Template] Color m_normalTint = Color.White;
    [Template] Color m_highlightedTint = Color.White;
    [Template] Color m_pressedTint = Color.White;
    [Template] Color m_selectedTint = Color.White;
    [Template] Color m_disabledTint = Color.White;

    /// <summary>How far everything on the control goes down with the finger.</summary>
    [Template] float m_sink;

    /// <summary>Its own switch; see <see cref="IsInteractable"/> for the one that counts.</summary>
    public bool Interactable
    {
        get => m_interactable;
        set => m_interactable = value;
    }

    /// <summary>Interactable, and so is every group above.</summary>
    public bool IsInteractable => m_interactable;

    public ControlState State { get; private set; }

    /// <summary>The graphic that shows the state.</summary>
    public Graphic? Face
    {
        get => m_face ?? Get<Graphic>();
        set => m_face = value;
    }

    // Names of the look for each state, also the animator's triggers. Code may give one state the look of another.
    public string NormalTrigger { get; set; } = nameof(ControlState.Normal);
    public string HighlightedTrigger { get; set; } = nameof(ControlState.Highlighted);
    public string PressedTrigger { get; set; } = nameof(ControlState.Pressed);
    public string SelectedTrigger { get; set; } = nameof(ControlState.Selected);
    public string DisabledTrigger { get; set; } = nameof(ControlState.Disabled);

    public virtual void OnPointerDown(PointerEvent pointer) { }
    public virtual void OnPointerUp(PointerEvent pointer) { }
    public virtual void OnPointerEnter(PointerEvent pointer) { }
    public virtual void OnPointerExit(PointerEvent pointer) { }
}
