/*
 * Copies one template dot per entry, passes a touched dot's index back to the carousel, and
 * relights the dots whenever the carousel's index changes.
 */
namespace kvo.client.ui;

/// <summary>A dot for each thing in a carousel; the present one is lit.</summary>
public sealed class CarouselIndicator : Component
{
    [Template] CarouselIndicatorDot m_dotSource = null!;
    readonly List<CarouselIndicatorDot> m_dots = [];
    Carousel? m_carousel;
    Action<int>? m_onSelectAction;

    public void Setup(Carousel carousel, Action<int> selectIndex)
    {
        m_carousel = carousel;
        m_onSelectAction = selectIndex;
        // The template only serves as the source, so each copy is switched on separately.
        m_dotSource.Object.IsActive = false;
        if (carousel.ContentCount < 2) return;

        int count = carousel.UseDummy ? carousel.ContentCount / 2 : carousel.ContentCount;
        for (int i = 0; i < count; i++)
        {
            var dot = m_dotSource.Object.Copy(Object).Get<CarouselIndicatorDot>()!;
            dot.Object.IsActive = true;
            dot.Setup(i, index => m_onSelectAction?.Invoke(index));
            m_dots.Add(dot);
        }
    }

    public void Clear()
    {
        foreach (var dot in m_dots) dot.Object.Destroy();
        m_dots.Clear();
    }

    public void UpdateIndex()
    {
        if (m_carousel == null) return;

        int index = m_carousel.CurrentIndex;
        // With entries added twice, four contents share two dots, so index 3 lights dot 1.
        if (index >= m_dots.Count) index -= m_dots.Count;
        // With fewer than two entries there are no dots, and index 0 ends here.
        if (index < 0 || index >= m_dots.Count) return;

        foreach (var dot in m_dots) dot.Deactivate();
        m_dots[index].Activate();
    }
}
