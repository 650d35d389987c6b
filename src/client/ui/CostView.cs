/*
 * Writes numbers to labels as invariant-culture digits without group separators, skipping labels
 * that are null; the slider variant also passes the range and value to its bar.
 */
using System.Globalization;

namespace kvo.client.ui;

/// <summary>A number.</summary>
public sealed class CostView : Component
{
    [Template] TextLabel? m_text = null;

    public void SetCost(long value)
    {
        if (m_text != null) m_text.Text = value.ToString(CultureInfo.InvariantCulture);
    }
}

/// <summary>A value and its limit.</summary>
public class CostViewDiv : Component
{
    [Template] TextLabel? m_before = null;
    [Template] TextLabel? m_after = null;

    public void SetCost(long before, long after)
    {
        if (m_before != null) m_before.Text = before.ToString(CultureInfo.InvariantCulture);
        if (m_after != null) m_after.Text = after.ToString(CultureInfo.InvariantCulture);
    }
}

/// <summary>The same with a bar.</summary>
public sealed class CostViewDivWithSlider : CostViewDiv
{
    [Template] Slider m_slider = null!;

    public void SetCost(long min, long now, long max)
    {
        // Two arguments select the inherited overload, so this doesn't call itself: SetCost(0, 30,
        // 100) writes 30 and 100, and min only reaches the slider.
        SetCost(now, max);
        m_slider.Min = min;
        m_slider.Max = max;
        m_slider.Value = now;
    }
}
