namespace kvo.client.ui;

/// <summary>Disables the buttons beside a slider when they can't move it any further.</summary>
public sealed class SliderSteps : Component
{
    [Template] Slider m_slider = null!;
    [Template] Button m_minus = null!;
    [Template] Button m_plus = null!;

    protected override void OnFrame()
    {
        m_minus.Interactable = m_slider.Value > m_slider.Min;
        m_plus.Interactable = m_slider.Value < m_slider.Max;
    }
}
