namespace kvo.client.ui;

/// <summary>A value and its limit with a bar.</summary>
public sealed class CostViewDivWithSlider : CostViewDiv
{
    [Template] Slider m_slider = null!;

    public void SetCost(long min, long now, long max)
    {
        SetCost(now, max);
        m_slider.Min = min;
        m_slider.Max = max;
        m_slider.Value = now;
    }
}
