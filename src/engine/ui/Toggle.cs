using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>A switch that changes its state with each tap. A double click counts as one.</summary>
public class Toggle : Control, IPointerClick
{
    [Template] bool m_isOn;

    /// <summary>The object that shows while the toggle is on.</summary>
    [Template] SceneObject? m_mark = null;

    /// <summary>The object that shows while the toggle is off.</summary>
    [Template] SceneObject? m_offMark = null;
    [Template] BoundEvent<bool> m_changed = new();

    /// <summary>The event of a change by the player or by <see cref="IsOn"/>.</summary>
    public BoundEvent<bool> Changed => m_changed;

    /// <summary>Whether the toggle is on. A change is reported within the call.</summary>
    public bool IsOn
    {
        get => m_isOn;
        set
        {
            if (m_isOn == value) return;

            SetSilently(value);
            m_changed.Invoke(value);
        }
    }

    public void SetSilently(bool isOn)
    {
        m_isOn = isOn;
        ShowMarks();
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsEffective && Interactable) IsOn = !m_isOn;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowMarks();
    }

    void ShowMarks()
    {
        m_mark?.IsActive = m_isOn;
        m_offMark?.IsActive = !m_isOn;
    }
}
