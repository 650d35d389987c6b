/*
 * Checks scrolling by finger, wheel and code, and what depends on it: reports, scroll bar, masking
 * and windows that fit their list. Most tests build their list with ShowList, move it, let frames
 * pass, and read the content's anchored position or the normalized one. The first grows from 0 as
 * the list scrolls down, while the second runs from 1 at the start to 0 at the end. Mouse places
 * are in screen pixels counted from the bottom, so the list covers heights from 320 to 720.
 */
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class ScrollViewTests : ScreenTest
{
    /// <summary>
    /// The view is 400 high, so the content can scroll by height - 400, which is 600 for the usual
    /// height of 1000. Its pivot is at the top, which makes the anchored position equal to the
    /// distance scrolled.
    /// </summary>
    SceneObject ShowList(int height, string settings = "m_elastic = yes", string parts = "") => Show($"""
        List 200x400 at 0,0
          + ScrollView
            m_content = View/Content
            {settings}
          + ImageView
          View
            + RectMask
            Content 200x{height} at 0,0 pivot 0,1
              Entry 200x100 at 0,0
                + ImageView
        {parts}
        """);

    static readonly Vector2 Middle = new(100, 500);

    [Fact]
    public void A_list_follows_the_finger_and_runs_on_after_a_flick()
    {
        var list = ShowList(1000).Get<ScrollView>()!;
        var heard = new List<float>();
        list.Changed.Add(position => heard.Add(position.Y));
        Host.Frame();
        Assert.Equal(1f, list.VerticalPosition);

        Press(Middle);
        // The first step only starts the drag and does not move the content. The second adds 90 -
        // 30 = 60 pixels, and 1 - 60 / 600 gives the position 0.9.
        Drag(Middle + new Vector2(0, 30), Middle + new Vector2(0, 90));
        Assert.Equal(60f, list.Content.AnchoredPosition.Y, 2);
        Assert.Equal(0.9f, list.VerticalPosition, 3);
        Assert.Equal([0.9f], heard.Select(static y => MathF.Round(y, 3)));

        Release(Middle + new Vector2(0, 90));
        // The game's clock stands still from here on, yet the flick must run on.
        Clock.Scale = 0f;
        Frames(30);
        float rest = list.Content.AnchoredPosition.Y;
        Assert.InRange(rest, 90f, 600f);
        Frames(90);
        // By now the list has come to rest, and a resting list must not report any more.
        int reports = heard.Count;
        Frames(30);
        Assert.Equal(reports, heard.Count);
    }

    [Fact]
    public void A_list_that_is_sent_to_its_start_stays_there_after_a_flick()
    {
        var list = ShowList(1000).Get<ScrollView>()!;
        Press(Middle);
        Drag(Middle + new Vector2(0, 30), Middle + new Vector2(0, 90));
        Release(Middle + new Vector2(0, 90));
        Frames(3);
        // Set while the flick is still moving the list. The remaining speed must be dropped, or
        // the list would leave its start again.
        list.VerticalPosition = 1f;
        Frames(30);
        Assert.Equal(1f, list.VerticalPosition);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_list_that_has_moved_while_it_was_hidden_reports_it_when_it_is_shown(bool wasShownBefore)
    {
        var top = ShowList(1000);
        top.IsActive = wasShownBefore;
        var heard = new List<float>();
        top.Get<ScrollView>()!.Changed.Add(position => heard.Add(position.Y));
        Host.Frame();
        top.IsActive = false;
        // Moved while hidden, so the report has to wait until the list is shown. One report of the
        // final position is expected, whether or not the list was active before the first frame.
        top.Get<ScrollView>()!.VerticalPosition = 0f;
        top.IsActive = true;
        Frames(2);
        Assert.Equal([0f], heard);
    }

    [Theory]
    [InlineData("m_elastic = yes", true)]
    [InlineData("m_elastic = no", false)]
    public void A_list_that_is_pulled_beyond_its_end_returns(string setting, bool givesWay)
    {
        var list = ShowList(1000, setting).Get<ScrollView>()!;
        Press(Middle);
        Drag(Middle - new Vector2(0, 10), Middle - new Vector2(0, 210));
        // The finger pulls 200 pixels past the start after the drag has begun. An elastic list
        // follows by a part of this, between 40 and 200, and the other one stays within 40.
        Assert.Equal(givesWay, list.Content.AnchoredPosition.Y < -40f);
        Assert.True(list.Content.AnchoredPosition.Y > -200f);

        Release(Middle - new Vector2(0, 210));
        Frames(60);
        Assert.Equal(0f, list.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void Content_that_fits_into_its_view_can_not_be_scrolled()
    {
        var list = ShowList(100).Get<ScrollView>()!;
        list.NormalizedPosition = new Vector2(0.5f, 0.5f);
        Frames(10);
        // Content of 100 in a view of 400 leaves nothing to scroll, so the requested middle is
        // replaced by the start.
        Assert.Equal(new Vector2(0, 1), list.NormalizedPosition);
        Assert.Equal(0f, list.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void The_scroll_bar_is_visible_only_while_there_is_something_to_scroll()
    {
        var list = ShowList(1000, "m_thumb = Track/Thumb", """
              Track 12x400 at 188,0
                Thumb 12x100 at 0,0
            """).Get<ScrollView>()!;
        var track = list.Object.Find("Track")!;
        Assert.True(track.IsActive);

        // Content of exactly the view's height hides the bar, and one pixel more brings it back.
        foreach (int height in new[] { 400, 401 })
        {
            list.Content.SizeDelta = new Vector2(200, height);
            Host.Frame();
            Assert.Equal(height > 400, track.IsActive);
        }
    }

    [Theory]
    [InlineData(100, 200)]
    [InlineData(250, 350)]
    [InlineData(900, 500)]
    public void A_window_shrinks_with_its_list_and_never_grows_beyond_its_template(int content, int window)
    {
        // The list keeps 50 pixels free above and below, so the window needs the content's height
        // plus 100: 250 gives 350, while 900 would give 1000 and is held at the 500 of the
        // template. Paths start at the root of the template, hence "List/" before the content.
        var shown = Show($"""
            Window 200x500 at 0,0
              + FitScroll
                m_view = List
                m_least = 200
              List 200x400 at 0,50 anchor left top bottom
                + ScrollView
                  m_content = List/View/Content
                View
                  Content 200x{content} at 0,0 pivot 0,1
            """);
        Host.Frame();
        Assert.Equal(window, shown.Place.Size.Y, 2);
        Assert.Equal(window - 100, shown.Find("List")!.Place.Size.Y, 2);
    }

    [Fact]
    public void Revealing_an_entry_scrolls_no_further_than_necessary()
    {
        var list = ShowList(1000).Get<ScrollView>()!;
        var entry = list.Content.Object.Children[0].Place;
        list.Content.AnchoredPosition = new Vector2(0f, 30f);
        list.Reveal(entry);
        Assert.Equal(0f, list.Content.AnchoredPosition.Y, 2);

        // The entry now lies 500 to 600 pixels below the content's top. Its lower edge meets that
        // of the view at 600 - 400 = 200, and revealing it a second time must change nothing.
        entry.AnchoredPosition -= new Vector2(0f, 500f);
        list.Reveal(entry);
        list.Reveal(entry);
        Assert.Equal(200f, list.Content.AnchoredPosition.Y, 2);
    }

    [Theory, InlineData(0.00006f, 1f), InlineData(599.99994f, 0f)]
    public void A_list_that_misses_its_end_only_by_rounding_is_at_this_end(float scrolled, float position)
    {
        var list = ShowList(1000).Get<ScrollView>()!;
        list.Content.AnchoredPosition = new Vector2(0f, scrolled);
        // Compared without tolerance: 0.00006 / 600 is about 0.0000001, which would otherwise
        // leave the position just short of 1.
        Assert.Equal(position, list.VerticalPosition);
    }

    [Fact]
    public void The_wheel_scrolls_smoothly_from_the_present_position()
    {
        var list = ShowList(1000).Get<ScrollView>()!;
        list.VerticalPosition = 0f;
        Assert.Equal(600f, list.Content.AnchoredPosition.Y, 2);
        // One step of the wheel is worth 60 pixels, spread over several frames: 600 goes to 540.
        // The five steps back would lead to 840 and stop at the end, 600.
        Input.TurnWheel(Middle, new Vector2(0, 1));
        Host.Frame();
        Assert.InRange(list.Content.AnchoredPosition.Y, 545f, 595f);
        Frames(20);
        Assert.Equal(540f, list.Content.AnchoredPosition.Y, 2);
        Input.TurnWheel(Middle, new Vector2(0, -5));
        Frames(20);
        Assert.Equal(600f, list.Content.AnchoredPosition.Y, 2);
    }

    [Fact]
    public void Hidden_parts_of_a_masked_list_can_not_be_touched()
    {
        var top = ShowList(1000);
        var entry = top.Find("View/Content/Entry")!;
        Assert.Equal(entry, Host.Pointers.HitAt(new Vector2(100, 680)));
        // The entry now covers heights from 240 to 340, but the mask ends at 320. So 330 still
        // hits it, and 300 does not.
        top.Get<ScrollView>()!.Content.AnchoredPosition = new Vector2(0, -380);
        Assert.Equal(entry, Host.Pointers.HitAt(new Vector2(100, 330)));
        Assert.Null(Host.Pointers.HitAt(new Vector2(100, 300)));
    }

    /// <summary>Passes a horizontal movement on to the view around it.</summary>
    sealed class Snapping : ScrollView
    {
        public float Seen;

        protected override void OnLateFrame()
        {
            // The base goes first, so that Seen holds the place the content has after the list's
            // own late step.
            base.OnLateFrame();
            Seen = Content.AnchoredPosition.Y;
        }
    }

    [Fact]
    public void A_derived_list_can_read_its_place_in_its_late_hook_and_stop_a_drag()
    {
        var top = Show("""
            List 200x400 at 0,0
              + Snapping
                m_content = View/Content
              + ImageView
              View
                Content 200x1000 at 0,0 pivot 0,1
            """);
        var list = top.Get<Snapping>()!;
        Press(Middle);
        Drag(Middle + new Vector2(0, 10), Middle + new Vector2(0, 60));
        Assert.Equal(50f, list.Seen, 2);

        // The carousel moves its content back to the middle while the finger holds it. The drag continues from there.
        list.Content.AnchoredPosition = new Vector2(0, 300);
        // Starts the drag anew from the moved content. The position must be the last one of the
        // finger, so that the next move counts as 10 pixels and 300 becomes 310.
        list.OnBeginDrag(new kvo.engine.input.PointerEvent(0) { Position = Middle + new Vector2(0, 60) });
        Drag(Middle + new Vector2(0, 70));
        Assert.Equal(310f, list.Seen, 2);
    }
}
