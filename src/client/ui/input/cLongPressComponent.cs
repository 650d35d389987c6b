using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Adds a long press to the button on the same object. It can repeat while it is held. The click at the end of the
/// press still comes; a button that must ignore it asks <see cref="HasTriggered"/>.
/// </summary>
public class cLongPressComponent : Component, IPointerDown, IPointerClick, IPointerExit
{
    /// <summary>How many pixels a finger may move during a long press.</summary>
    const float HoldDistance = 15f;

    [Template] float m_waitTime = 0.5f;
    [Template] protected float m_loopTime = 0.033f;
    [Template] bool m_isLoopAction;
    [Template] BoundEvent m_onLongPressed = new();

    Button? m_button;
    Routine? m_longPressCounter;
    bool m_isPressed;
    bool m_isEnabled = true;

    /// <summary>Whether the button was enabled before the press has disabled it, to restore that afterwards.</summary>
    bool? m_buttonEnable;

    /// <summary>Whether the present or last press was a long one.</summary>
    public bool HasTriggered { get; private set; }

    /// <summary>Whether a long press is possible. A disabled button has none.</summary>
    protected virtual bool IsUsable => m_button is { Interactable: true };

    /// <summary>Switches long presses on or off.</summary>
    public void SetEnable(bool isEnable) => m_isEnabled = isEnable;

    /// <summary>Enables or disables the button, and ends a running press.</summary>
    public void ChangeState(bool isEnable)
    {
        m_buttonEnable = null;
        m_button?.Enabled = isEnable;
        m_isPressed = false;
    }

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        m_isPressed = true;
        HasTriggered = false;
        StopLongPress();
        m_longPressCounter = StartRoutine(LongPress());
    }

    public void OnPointerClick(PointerEvent pointer) => StopLongPress();

    public void OnPointerExit(PointerEvent pointer)
    {
        EndPress();
        StartRoutine(ResetButtonState());
    }

    /// <summary>Called after each action of a repeating press.</summary>
    protected virtual void OnRepeating() { }

    protected override void OnFirstFrame() => m_button = Get<Button>();

    protected override void OnDisable()
    {
        StopLongPress();
        EndPress();
    }

    void StopLongPress()
    {
        m_longPressCounter?.Stop();
        m_longPressCounter = null;
    }

    IEnumerator LongPress()
    {
        var start = PointerSystem.Current.Position;
        for (float waited = 0f; waited < m_waitTime; waited += Clock.UnscaledFrameTime) yield return null;

        while (ActLongPress(start) && m_isLoopAction)
        {
            start = PointerSystem.Current.Position;
            float loopTime = m_loopTime;
            OnRepeating();
            float waited = 0f;
            do
            {
                yield return null;
                waited += Clock.UnscaledFrameTime;
            }
            while (waited < loopTime);
        }
    }

    /// <summary>Acts if the press still lasts. False when it has ended.</summary>
    bool ActLongPress(Vector2 start)
    {
        if (!m_isEnabled || !m_isPressed || !IsUsable
            || Vector2.Distance(PointerSystem.Current.Position, start) > HoldDistance)
            return false;

        if (!m_onLongPressed.IsEmpty)
        {
            m_onLongPressed.Invoke();
            HasTriggered = true;
        }
        // The action may have enabled the button while the finger is still down. It stays disabled until the finger
        // leaves, so that no click follows.
        if (!m_isPressed && m_button != null)
        {
            m_isPressed = true;
            m_buttonEnable = m_button.Enabled;
            m_button.Enabled = false;
        }
        return true;
    }

    void EndPress()
    {
        if (m_isPressed && m_buttonEnable is { } enable && m_button != null) m_button.Enabled = enable;
        m_buttonEnable = null;
        m_isPressed = false;
    }

    /// <summary>The press may act once more in the frame in which the finger leaves.</summary>
    IEnumerator ResetButtonState()
    {
        yield return null;
        EndPress();
    }
}
