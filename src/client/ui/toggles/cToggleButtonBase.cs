namespace kvo.client.ui;

/// <summary>
/// Turns the button on the same object into a switch: each press changes its state, which is reported with the
/// button's id. A double click counts as one. To write one, show the state in <see cref="DoSetup"/> and
/// <see cref="DoOnPressed"/>.
/// </summary>
public class cToggleButtonBase : Component
{
    [Template] Button? m_button = null;

    /// <summary>Whether a press can only switch it on. Something else has to switch it off.</summary>
    [Template] bool m_isOnOnly;
    [Template] int m_id;
    bool m_buttonState;
    Action<bool, int>? m_pressEvent;

    public int Id => m_id;
    public Button? Button { get => m_button; set => m_button = value; }
    public bool IsOnOnly { get => m_isOnOnly; set => m_isOnOnly = value; }

    public bool ButtonState
    {
        get => m_buttonState;
        set
        {
            m_buttonState = value;
            if (m_isOnOnly && m_button != null) m_button.Enabled = !value;
        }
    }

    public void Setup(bool iniState, int id)
    {
        m_id = id;
        ButtonState = iniState;
        DoSetup(iniState, id);
    }

    /// <summary>Sets the callback, which gets the new state and the id.</summary>
    public void SetPressEvent(Action<bool, int>? pressEvent) => m_pressEvent = pressEvent;

    public virtual void SetEnable(bool enabled) { }
    public virtual void SetActive(bool active) => Object.IsActive = active;

    protected virtual void DoOnPressed() { }
    protected virtual void DoSetup(bool state, int id) { }

    protected override void OnFirstFrame()
    {
        m_button?.TakesDoubleAsOne = true;
        m_button?.Click.Add(OnPressed);
    }

    void OnPressed()
    {
        if (m_isOnOnly && m_buttonState) return;

        ButtonState = m_isOnOnly || !m_buttonState;
        DoOnPressed();
        m_pressEvent?.Invoke(m_buttonState, m_id);
    }
}
