/*
 * Checks that the announcement popup keeps a limited number of pictures in memory while the player
 * turns its pages. The constructor stores 12 pictures, builds the popup from a text layout with a
 * limit of 10 and fills it. The test then turns pages through the carousel and reads from the
 * sprites which ones are loaded.
 */
using kvo.client.tests.ui;

namespace kvo.client.tests.home;

public sealed class AnnouncementTests : UiTest
{
    const int Count = 12;

    readonly WindowAnnounceImagePopup m_popup;
    readonly AnnounceImageScrollContent[] m_pages;
    readonly Carousel m_carousel;

    public AnnouncementTests()
    {
        // Pictures are numbered from 1, as in announce_00001.png, while pages are counted from 0.
        StorePictures([.. Enumerable.Range(1, Count).Select(static id => $"AnnounceImage/Main/announce_{id:D5}.png")]);
        m_popup = Show<WindowAnnounceImagePopup>("""
            Popup 800x400
              + WindowAnnounceImagePopup
                m_carousel = Pictures
                m_contentOrigin = Pictures/Frame/Content/Picture
                m_leftButtonRoot = Left
                m_rightButtonRoot = Right
                m_pageNumText = Number
                m_maxLoadCount = 10
              Pictures 800x360
                + Carousel
                  m_scrollRect = Pictures/Frame
                  m_indicator = Pictures/Dots
                  m_controller = Pictures
                + CarouselController
                Frame
                  + CarouselScrollRect
                    m_content = Pictures/Frame/Content
                  Content
                    + RowLayout
                    Picture 800x360
                      + AnnounceImageScrollContent
                        m_image = Pictures/Frame/Content/Picture
                      + ImageView
                Dots
                  + CarouselIndicator
                    m_dotSource = Pictures/Dots/Dot
                  Dot off
                    + CarouselIndicatorDot
                      m_active = Pictures/Dots/Dot/On
                      m_inactive = Pictures/Dots/Dot/On
                    On
              Left
              Right
              Number
                + TextLabel
            """);
        m_carousel = m_popup.Object.Find<Carousel>("Pictures")!;
        m_popup.Setup([.. Enumerable.Range(1, Count).Select(static id => new cAnnounceImageData { id = id })]);
        // The layout has only one Picture, so the 12 pages can be collected only after Setup.
        m_pages = [.. m_carousel.Contents.Select(static page => page.Get<AnnounceImageScrollContent>()!)];
        Frames(5);
    }

    /// <summary>
    /// At first the shown page and the next one are loaded. At page 11 the limit leaves pages 2 to
    /// 11. Going back to page 0 loads 0 and 1 again, which pushes out 2 and 3, the two seen longest
    /// ago.
    /// </summary>
    [Fact]
    public void Only_the_pictures_that_were_seen_last_stay_loaded()
    {
        Assert.Equal([0, 1], Loaded());

        for (int i = 1; i < Count; i++) TurnTo(i);
        Assert.Equal(Enumerable.Range(2, 10), Loaded());

        TurnTo(0);
        Assert.Equal([0, 1, 4, 5, 6, 7, 8, 9, 10, 11], Loaded());
        // Dropping pictures must not destroy a texture that a remaining page still shows.
        Assert.All(Loaded(), page => Assert.True(m_pages[page].Sprite!.Texture.IsAlive));
    }

    void TurnTo(int index)
    {
        m_carousel.SelectIndex(index);
        Frames(10);
    }

    int[] Loaded() => [.. Enumerable.Range(0, Count).Where(page => m_pages[page].Sprite != null)];
}
