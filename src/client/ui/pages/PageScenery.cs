namespace kvo.client.ui;

/// <summary>
/// Belongs to the picture of a page that fills the whole screen. The picture stays when the page leaves, until the next
/// page covers it.
/// </summary>
public sealed class PageScenery : Component
{
    /// <summary>The place of the picture in the drawing order, once its page has left.</summary>
    [Template] int m_orderAfterwards = CanvasOrder.LeftScenery;

    /// <summary>Lies over the picture, and stays with it.</summary>
    [Template] ImageView? m_shade = null;

    /// <summary>
    /// Whether the picture stays dimmed, as behind a question. If that leads to a dark page, the picture would flash
    /// up between them otherwise.
    /// </summary>
    public bool StaysDim { get; set; }

    public void Leave() => LeftScenery.Keep(Get<ImageView>(), m_orderAfterwards, m_shade, StaysDim);
}
