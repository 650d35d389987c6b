/*
 * Connects up to three optional buttons to a carousel's commands and keeps their state in step
 * with its position. Carousel calls Setup before it first sets its index, which leads to
 * UpdateIndex.
 */
namespace kvo.client.ui;

/// <summary>The buttons around a carousel.</summary>
public sealed class CarouselController : Component
{
    [Template] Button? m_prevButton = null;
    [Template] Button? m_nextButton = null;
    [Template] Button? m_closeButton = null;
    Carousel? m_carousel;

    public void Setup(Carousel carousel, Action onPrev, Action onNext, Action onClose)
    {
        m_carousel = carousel;
        // A single entry leaves nowhere to go, so both arrows are hidden.
        bool hasMany = carousel.ContentCount > 1;
        cObjUtl.SetActiveExpand(m_prevButton, hasMany);
        cObjUtl.SetActiveExpand(m_nextButton, hasMany);
        m_prevButton?.Click.Add(onPrev);
        m_nextButton?.Click.Add(onNext);
        m_closeButton?.Click.Add(onClose);
    }

    public void Clear()
    {
        m_prevButton?.Click.Clear();
        m_nextButton?.Click.Clear();
        m_closeButton?.Click.Clear();
    }

    public void UpdateIndex()
    {
        if (m_carousel == null) return;

        // Without a loop, three entries lock the previous button at index 0 and the next one at
        // index 2.
        m_prevButton?.Interactable = m_carousel.UseLoop || !m_carousel.IsFirst;
        m_nextButton?.Interactable = m_carousel.UseLoop || !m_carousel.IsLast;
        // Enter turns the pages, so it closes the last one.
        if (m_closeButton is ExpandButton close) close.IsDecision = m_carousel.IsLast;
    }
}
