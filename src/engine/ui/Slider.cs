#pragma warning disable CS0414, CS0169 // filled by templates
using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>
/// A value between two limits, chosen with a knob. Every real change is reported inside the call that causes it,
/// also when new limits do.
/// </summary>
public class Slider : Control, IPossibleDrag, IDrag
{
    [Template] float m_min;
    [Template] float m_max = 1f;
    [Template] bool m_whole;
    [Template] float m_value;

    /// <summary>Moves along its parent's width.</summary>
    [Template] Placement? m_knob = null;

    /// <summary>Grows along its parent's width.</summary>
    [Template] Placement? m_bar = null;
    [Template] BoundEvent<float> m_changed = new();

    public float Min
    {
        get => m_min;
        set => m_min = value;
    }

    public float Max
    {
        get => m_max;
        set => m_max = value;
    }

    /// <summary>Only whole numbers.</summary>
    public bool IsWhole
    {
        get => m_whole;
        set => m_whole = value;
    }

    public float Value
    {
        get => m_value;
        set
        {
            value = Math.Clamp(value, m_min, Math.Max(m_min, m_max));
            if (m_value == value) return;

            m_value = value;
            m_changed.Invoke(value);
        }
    }

    /// <summary>The value's place between the limits, from 0 to 1.</summary>
    public float Rate
    {
        get => m_max > m_min ? (m_value - m_min) / (m_max - m_min) : 0f;
        set => Value = m_min + (m_max - m_min) * value;
    }

    public BoundEvent<float> Changed => m_changed;

    public virtual void OnPossibleDrag(PointerEvent pointer) { }
    public virtual void OnDrag(PointerEvent pointer) { }
}
