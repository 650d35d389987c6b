/*
 * Drives a carousel through taps, drags, the wheel and its own timer, and checks where it comes to
 * rest. Make builds it from a text layout, fills it with pages named by their index and lets a few
 * frames pass. After each action a test runs enough frames for the movement to end, then compares
 * CurrentIndex with what is really seen: the order of the pages, the centred page and the lit dot.
 */
using kvo.engine.ui;

namespace kvo.client.tests.ui;

public sealed class CarouselTests : UiTest
{
    /// <summary>
    /// Pages are as large as the view, 400x200, so exactly one fills it. The given fields are
    /// pasted into the carousel's part of the layout, so a second line has to bring its own indent.
    /// With framesBefore, Setup comes only after the layout has already run for some frames.
    /// </summary>
    Carousel Make(int count, bool isLoop = true, string fields = "", bool useDummy = false,
        int framesBefore = 0)
    {
        var carousel = Show<Carousel>($"""
            Help 600x300 at 100,100
              + Carousel
                m_scrollRect = View:CarouselScrollRect
                m_indicator = Dots:CarouselIndicator
                m_controller = Buttons:CarouselController
                m_useLoop = {(isLoop ? "yes" : "no")}
                {fields}
              View 400x200 at 100,0
                + CarouselScrollRect
                  m_content = View/Area/Content
                  m_horizontal = yes
                  m_vertical = no
                + ImageView
                Area
                  Content 400x200 at 0,0
                    + RowLayout
                    + FitContent
                      m_width = yes
              Dots 400x20 at 100,220
                + CarouselIndicator
                  m_dotSource = Dots/Dot:CarouselIndicatorDot
                + RowLayout
                Dot 20x20
                  + ImageView
                  + Button
                  + CarouselIndicatorDot
                    m_active = Dots/Dot/On
                    m_inactive = Dots/Dot/Off
                  click -> Dots/Dot:CarouselIndicatorDot.OnSelectDot()
                  On
                  Off
              Buttons
                + CarouselController
                  m_prevButton = Buttons/Prev:Button
                  m_nextButton = Buttons/Next:Button
                Prev 80x80 at 0,60
                  + ImageView
                  + Button
                Next 80x80 at 520,60
                  + ImageView
                  + Button
            """);
        Frames(framesBefore);
        carousel.Setup(Enumerable.Range(0, count).Select(static i =>
        {
            var page = new SceneObject($"{i}");
            page.Place.HasRect = true;
            page.Place.Size = new Vector2(400, 200);
            return page;
        }), useDummy: useDummy);
        Frames(4);
        return carousel;
    }

    /// <summary>
    /// One picture is a missing file and the other an address where nothing answers. The ten frames
    /// give loading time to fail before the button is tapped.
    /// </summary>
    [Theory, InlineData("missing.png"), InlineData("http://127.0.0.1:9/missing.png")]
    public void A_banner_leads_somewhere_even_if_its_picture_is_missing(string picture)
    {
        var carousel = Make(0);
        var source = Show("""
            Source 400x200
              Button 400x200 at 0,0
                + ImageView
                + Button
            """);
        int presses = 0;
        BannerList.Show(carousel, source, [new BannerData("1", picture, BannerLocation.News, 0, "", default)],
            isDoubled: false, _ => presses++);
        Frames(10);
        Tap(PlaceOf(carousel.Contents[0].GetBelow<Button>()!));
        Assert.Equal(1, presses);
    }

    /// <summary>
    /// Lists the pages as they lie in the row, which in a loop differs from their index.
    /// </summary>
    static string Order(Carousel carousel) =>
        string.Join(" ", carousel.Object.FindBelow("Content")!.Children.Select(static child => child.Name));

    /// <summary>
    /// Compares places on the screen, with less than one unit of tolerance, so an index that
    /// changed without the page moving is noticed.
    /// </summary>
    static bool IsCentred(Carousel carousel)
    {
        var view = carousel.Object.Find("View")!;
        return Vector2.Distance(PlaceOf(view), PlaceOf(carousel.Contents[carousel.CurrentIndex])) < 1f;
    }

    /// <summary>
    /// Counts only active dots, and gives -1 if none is lit.
    /// </summary>
    static int LitDot(Carousel carousel) =>
        carousel.Object.GetAllBelow<CarouselIndicatorDot>().Where(static dot => dot.Object.IsActive).ToList()
            .FindIndex(static dot => dot.Object.Find("On")!.IsActive);

    [Theory, InlineData(0), InlineData(5)]
    public void The_present_page_of_a_carousel_always_has_neighbours_on_both_sides(int framesBefore)
    {
        var carousel = Make(3, framesBefore: framesBefore);
        // Page 0 is current, so page 2 is moved before it. One step on, the row is 0 1 2 with page
        // 1 in the middle. Two steps back lead from 1 over 0 to 2.
        Assert.Equal(("2 0 1", true), (Order(carousel), IsCentred(carousel)));
        Tap(PlaceOf(carousel.Object.FindBelow("Next")!));
        Frames(10);
        Assert.Equal((1, "0 1 2", true, 1),
            (carousel.CurrentIndex, Order(carousel), IsCentred(carousel), LitDot(carousel)));
        carousel.OnPrevButton();
        Frames(10);
        carousel.OnPrevButton();
        Frames(10);
        Assert.Equal((2, true), (carousel.CurrentIndex, IsCentred(carousel)));
        carousel.Clear();
        Assert.Empty(carousel.Object.FindBelow("Content")!.Children);
    }

    /// <summary>
    /// Without a loop the pages keep their order, and a step beyond either end leaves the index
    /// alone. At the last page the next button is locked; with a single page it is hidden, even in
    /// a loop.
    /// </summary>
    [Fact]
    public void A_carousel_without_a_loop_stops_at_both_ends()
    {
        var carousel = Make(2, isLoop: false);
        var next = carousel.Object.FindBelow("Next")!.Get<Button>()!;
        carousel.OnPrevButton();
        Assert.Equal(0, carousel.CurrentIndex);
        carousel.OnNextButton();
        Frames(10);
        Assert.Equal((1, "0 1", false, true),
            (carousel.CurrentIndex, Order(carousel), next.Interactable, IsCentred(carousel)));
        carousel.OnNextButton();
        Assert.Equal(1, carousel.CurrentIndex);
        carousel = Make(1);
        Assert.False(carousel.Object.FindBelow("Next")!.IsActive);
    }

    [Fact]
    public void A_carousel_moves_by_itself_only_while_the_game_runs()
    {
        // A second is 30 frames, and Make has already used four, so the first move falls within
        // these 28.
        var carousel = Make(4, fields: "m_autoScrollIntervalSec = 1\n    m_autoScrollRestoreSec = 1", useDummy: true);
        Frames(28);
        Assert.Equal(1, carousel.CurrentIndex);
        Frames(30);
        // With useDummy, index and dot differ: page 2 lights dot 0.
        Assert.Equal((2, 0), (carousel.CurrentIndex, LitDot(carousel)));
        Frames(25);
        // The next move would be due about five frames later. While the clock stands still it must
        // not come, even with IsIgnoreTimeScale, yet a page chosen by SelectIndex is still
        // reached.
        Clock.Scale = 0f;
        carousel.IsIgnoreTimeScale = true;
        Frames(60);
        Assert.Equal(2, carousel.CurrentIndex);
        carousel.SelectIndex(0);
        Frames(10);
        Assert.Equal((0, true), (carousel.CurrentIndex, IsCentred(carousel)));
    }

    /// <summary>
    /// 90 units in one frame are a flick, but over ten frames only 9 each, so the page springs
    /// back. 240 is more than half a page and turns it at any speed. Dragging right from page 0
    /// leads round to page 2.
    /// </summary>
    [Theory]
    [InlineData(1, -90, 1)]
    [InlineData(10, -90, 0)]
    [InlineData(10, -240, 1)]
    [InlineData(10, 240, 2)]
    public void A_flick_or_a_long_drag_turns_the_carousel_and_a_short_drag_does_not(int frames, int way, int index)
    {
        var carousel = Make(3);
        var start = PlaceOf(carousel.Object.Find("View")!);
        Press(start);
        for (int i = 1; i <= frames; i++) Move(start + new Vector2(way * i / frames, 0));
        Release(start + new Vector2(way, 0));
        Frames(15);
        Assert.Equal((index, true), (carousel.CurrentIndex, IsCentred(carousel)));
    }

    [Fact]
    public void A_flick_turns_the_carousel_also_when_the_mouse_reports_it_in_many_steps()
    {
        var carousel = Make(3);
        var start = PlaceOf(carousel.Object.Find("View")!);
        Press(start);
        // Nine reports of 10 units each arrive before a single frame. Speed has to be taken over
        // the whole frame, as the last report alone would look slow.
        for (int way = 10; way <= 90; way += 10) Input.MoveMouse(start - new Vector2(way, 0));
        Host.Frame();
        Release(start - new Vector2(90, 0));
        Frames(15);
        Assert.Equal(1, carousel.CurrentIndex);
    }

    [Fact]
    public void The_wheel_does_not_leave_a_carousel_between_two_pages()
    {
        var carousel = Make(3, isLoop: false);
        Input.TurnWheel(PlaceOf(carousel.Object.Find("View")!), new Vector2(0f, -1f));
        Frames(15);
        Assert.True(IsCentred(carousel));
    }

    [Fact]
    public void A_touched_dot_leads_to_its_page_even_while_the_carousel_moves()
    {
        var carousel = Make(5, fields: "m_autoScrollIntervalSec = 1\n    m_autoScrollRestoreSec = 9");
        // Waits until the carousel has begun to move by itself, so that the choice below
        // interrupts it.
        Until(() => carousel.CurrentIndex != 0);
        // The carousel's own movement takes 21 frames, the player's 6.
        carousel.SelectIndex(3);
        Frames(7);
        Assert.Equal((3, true), (carousel.CurrentIndex, IsCentred(carousel)));
        // By now the interrupted movement would have ended too, and must not have pulled the page
        // away.
        Frames(20);
        Assert.True(IsCentred(carousel));
    }

    /// <summary>
    /// Each start is a new carousel, so the last page has to be remembered outside it. With two
    /// pages the starts must alternate.
    /// </summary>
    [Fact]
    public void A_carousel_with_a_random_start_never_begins_twice_at_the_same_page()
    {
        var starts = Enumerable.Range(0, 6)
            .Select(_ => Make(2, fields: "m_useRandomStart = yes\n    m_id = banners").CurrentIndex).ToList();
        for (int i = 1; i < starts.Count; i++) Assert.NotEqual(starts[i - 1], starts[i]);
    }
}
