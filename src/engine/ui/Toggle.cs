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
    [Template] ToggleGroup? m_group = null;
    [Template] BoundEvent<bool> m_changed = new();

    /// <summary>The event of a change by the player or by <see cref="IsOn"/>.</summary>
    public BoundEvent<bool> Changed => m_changed;

    /// <summary>Whether the toggle is on. A change is reported within the call.</summary>
    public bool IsOn
    {
        get => m_isOn;
        set => Set(value, report: true);
    }

    public void SetSilently(bool isOn) => Set(isOn, report: false);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsEffective && IsInteractable && (!m_isOn || m_group is not { AllowsNone: false })) IsOn = !m_isOn;
    }

    protected override void OnCreate() => m_group?.Add(this);

    protected override void OnEnable()
    {
        base.OnEnable();
        ShowMarks();
    }

    protected override void OnDestroy() => m_group?.Remove(this);

    void Set(bool isOn, bool report)
    {
        if (m_isOn == isOn) return;

        m_isOn = isOn;
        ShowMarks();
        if (isOn) m_group?.SwitchOffOthers(this, report);
        if (report) m_changed.Invoke(isOn);
    }

    void ShowMarks()
    {
        m_mark?.IsActive = m_isOn;
        m_offMark?.IsActive = !m_isOn;
    }
}
