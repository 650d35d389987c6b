using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>Something to tap. Derive and override <see cref="OnPointerClick"/> to decide which taps count.</summary>
public class Button : Control, IPointerClick
{
    [Template] BoundEvent m_click = new();

    /// <summary>
    /// The event of a click. Listeners are added one by one; <c>Clear</c> removes all that code has added.
    /// </summary>
    public BoundEvent Click => m_click;

    public virtual void OnPointerClick(PointerEvent pointer) => Press();

    /// <summary>Raises a click by code. Nothing happens while the button is disabled or not interactable.</summary>
    public void Press()
    {
        if (IsEffective && IsInteractable) m_click.Invoke();
    }
}
