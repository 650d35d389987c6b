using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>Something to tap. Derive and override <see cref="OnPointerClick"/> to decide which taps count.</summary>
public class Button : Control, IPointerClick
{
    [Template] BoundEvent m_click = new();
    [Template] bool m_takesDoubleAsOne;

    /// <summary>
    /// The event of a click. Listeners are added one by one; <c>Clear</c> removes all that code has added.
    /// </summary>
    public BoundEvent Click => m_click;

    /// <summary>
    /// Whether a double click counts as one. Set it for buttons that switch something on or off, because a second click
    /// would undo the first.
    /// </summary>
    public bool TakesDoubleAsOne { get => m_takesDoubleAsOne; set => m_takesDoubleAsOne = value; }

    public virtual void OnPointerClick(PointerEvent pointer) => Press();

    /// <summary>Raises a click by code. Nothing happens while the button is disabled or not interactable.</summary>
    public void Press()
    {
        if (IsEffective && Interactable) m_click.Invoke();
    }
}
