#pragma warning disable CS0414, CS0169 // filled by templates
using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>A switch that a tap turns over.</summary>
public class Toggle : Control, IPointerClick
{
    [Template] bool m_isOn;

    /// <summary>Shown while it is on.</summary>
    [Template] SceneObject? m_mark = null;

    /// <summary>Shown while it is off.</summary>
    [Template] SceneObject? m_offMark = null;
    [Template] ToggleGroup? m_group = null;
    [Template] BoundEvent<bool> m_changed = new();

    /// <summary>Every real change is reported inside the call.</summary>
    public bool IsOn
    {
        get => m_isOn;
        set => Set(value, report: true);
    }

    public ToggleGroup? Group
    {
        get => m_group;
        set => m_group = value;
    }

    public BoundEvent<bool> Changed => m_changed;

    public void SetSilently(bool isOn) => Set(isOn, report: false);

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsEffective && IsInteractable) IsOn = !m_isOn;
    }

    void Set(bool isOn, bool report)
    {
        if (m_isOn == isOn) return;

        m_isOn = isOn;
        if (report) m_changed.Invoke(isOn);
    }
}
