using kvo.engine.input;

namespace kvo.engine.ui;

/// <summary>
/// A value between two limits, chosen with a knob. Every change is reported within the call that causes it, even if
/// that call only sets new limits.
/// </summary>
public class Slider : Control, IPossibleDrag, IDrag
{
    [Template] float m_min;
    [Template] float m_max = 1f;

    /// <summary>Whether the value is always a whole number.</summary>
    [Template] bool m_whole;
    [Template] float m_value;

    /// <summary>The knob, which moves along its parent's width.</summary>
    [Template] Placement? m_knob = null;

    /// <summary>The bar, which grows along its parent's width.</summary>
    [Template] Placement? m_bar = null;
    [Template] BoundEvent<float> m_changed = new();

    public float Min
    {
        get => m_min;
        set
        {
            m_min = value;
            Value = m_value;
            ShowValue();
        }
    }

    public float Max
    {
        get => m_max;
        set
        {
            m_max = value;
            Value = m_value;
            ShowValue();
        }
    }

    public float Value
    {
        get => m_value;
        set
        {
            if (m_whole) value = MathF.Round(value);
            value = Math.Clamp(value, m_min, Math.Max(m_min, m_max));
            if (m_value == value) return;

            m_value = value;
            ShowValue();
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

    public virtual void OnPossibleDrag(PointerEvent pointer) => Follow(pointer);
    public virtual void OnDrag(PointerEvent pointer) => Follow(pointer);

    protected override void OnCreate()
    {
        m_value = Math.Clamp(m_value, m_min, Math.Max(m_min, m_max));
        ShowValue();
    }

    void Follow(PointerEvent pointer)
    {
        if (!Interactable || Camera.Main is not { } camera) return;

        // The position is measured on the way of the knob. The whole control may be larger.
        var track = (m_knob ?? m_bar)?.Parent ?? Place;
        if (track.Size.X > 0f)
            Rate = Math.Clamp(
                (track.ToLocal(camera.ToWorld(pointer.Position)).X - track.Rect.X) / track.Size.X, 0f, 1f);
    }

    void ShowValue()
    {
        float rate = Rate;
        if (m_bar != null)
        {
            Hold(m_bar, 0f, rate);
            m_bar.SizeDelta = m_bar.SizeDelta with { X = 0f };
        }
        if (m_knob != null) Hold(m_knob, rate, rate);
    }

    static void Hold(Placement part, float from, float to)
    {
        part.AnchorMin = part.AnchorMin with { X = from };
        part.AnchorMax = part.AnchorMax with { X = to };
        part.AnchoredPosition = part.AnchoredPosition with { X = 0f };
    }
}
