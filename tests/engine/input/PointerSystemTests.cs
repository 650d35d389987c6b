/*
 * Checks the way from raw mouse, finger and key input to the events that scene objects receive.
 * The tests show boxes with listening components, feed input, let the host run frames and compare
 * the lines collected in Heard. Besides the order and the receivers of events, they cover pauses
 * while the event system is disabled, the protection against hasty repeated clicks, and which
 * object is hit at a point.
 */
using kvo.engine.colliders;
using kvo.engine.input;
using kvo.engine.tests.ui;
using kvo.engine.ui;

namespace kvo.engine.tests.input;

public sealed class PointerSystemTests : ScreenTest
{
    /// <summary>
    /// The listeners are created from their names in scene texts and cannot be handed a list, so
    /// they share this static one. xUnit runs the tests of one class one after another, so their
    /// lines do not mix.
    /// </summary>
    static readonly List<string> Heard = [];

    /// <summary>Writes down all events that it gets.</summary>
    class Ear : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
    {
        public void OnPointerDown(PointerEvent pointer) => Hear("down");
        public void OnPointerUp(PointerEvent pointer) => Hear("up");
        public virtual void OnPointerClick(PointerEvent pointer) => Hear("click");
        public void OnPointerEnter(PointerEvent pointer) => Hear("enter");
        public void OnPointerExit(PointerEvent pointer) => Hear("exit");

        protected void Hear(string what) => Heard.Add($"{Name} {what}");
    }

    /// <summary>
    /// Handles presses and drags on the same object, so its own drag does not take the click away.
    /// </summary>
    sealed class DragEar : Ear, IPossibleDrag, IDragBegin, IDrag, IDragEnd
    {
        public void OnPossibleDrag(PointerEvent pointer) => Hear("possible drag");
        public void OnBeginDrag(PointerEvent pointer) => Hear("drag begins");
        public void OnDrag(PointerEvent pointer) => Hear("drag");
        public void OnEndDrag(PointerEvent pointer) => Hear("drag ends");
    }

    /// <summary>
    /// Takes drags but no presses or clicks, like a list that scrolls under its entries.
    /// </summary>
    sealed class OnlyDragEar : Component, IDragBegin, IDrag, IDragEnd
    {
        public void OnBeginDrag(PointerEvent pointer) => Heard.Add($"{Name} drag begins");
        public void OnDrag(PointerEvent pointer) { }
        public void OnEndDrag(PointerEvent pointer) => Heard.Add($"{Name} drag ends");
    }

    sealed class Stumbler : Component, IPointerDown
    {
        public void OnPointerDown(PointerEvent pointer) => throw new InvalidOperationException("on purpose");
    }

    /// <summary>
    /// y counts from the bottom. On a screen 720 high, 620 is 100 below the top edge, which makes
    /// Inside the centre of a 200x200 box at 0,0. Outside is 500 further to the right.
    /// </summary>
    static readonly Vector2 Inside = new(100, 620);
    static readonly Vector2 Outside = new(600, 620);

    /// <summary>
    /// xUnit makes a new instance for each test, but the static list would still hold the lines of
    /// the previous one.
    /// </summary>
    public PointerSystemTests() => Heard.Clear();

    /// <summary>
    /// The names in ears are separated by commas, and each becomes a component line of the box, in
    /// the given order.
    /// </summary>
    SceneObject ShowBox(string ears, string name = "Box") => Show($"""
        {name} 200x200 at 0,0
          + ImageView
          {string.Join("\n  ", ears.Split(',').Select(static ear => "+ " + ear))}
        """);

    [Fact]
    public void The_events_of_a_press_a_drag_and_a_release_come_in_a_fixed_order()
    {
        ShowBox("DragEar");
        Press(Inside);
        Assert.Equal(["Box enter", "Box down", "Box possible drag"], Heard);

        Heard.Clear();
        // A movement of 9 is still no drag, and 10 is the first that counts.
        Drag(Inside + new Vector2(9, 0));
        Assert.Empty(Heard);
        Drag(Inside + new Vector2(10, 0));
        Assert.Equal(["Box drag begins", "Box drag"], Heard);

        Heard.Clear();
        // The click comes in spite of the drag, because the box itself handles the drag and the
        // finger is still over it.
        Release(Inside + new Vector2(10, 0));
        Assert.Equal(["Box up", "Box click", "Box drag ends", "Box exit"], Heard);
    }

    [Fact]
    public void A_press_shorter_than_a_frame_lasts_for_two_frames_and_no_tap_is_lost()
    {
        ShowBox("Ear");
        // Both presses and releases are queued before the first frame, so the system has to spread
        // them out.
        for (int i = 0; i < 2; i++)
        {
            Input.PressMouse(Inside);
            Input.ReleaseMouse(Inside);
        }
        var phases = new List<TouchPhase>();
        for (int i = 0; i < 5; i++)
        {
            Host.Frame();
            // The pattern matches only when there is exactly one touch. Two taps of two frames
            // each fill four of the five frames.
            if (Host.Pointers.Touches is [var touch]) phases.Add(touch.Phase);
        }
        Assert.Equal([TouchPhase.Began, TouchPhase.Ended, TouchPhase.Began, TouchPhase.Ended], phases);
        Assert.Equal(2, Heard.Count(static line => line == "Box click"));
    }

    [Fact]
    public void A_click_has_to_begin_and_end_on_the_same_object()
    {
        ShowBox("Ear");
        // Moving without a press causes no events, not even an enter.
        Drag(Inside, Outside, Inside);
        Assert.Empty(Heard);

        Press(Inside);
        // Leaving and returning during the press gives exit and enter again, but no second down.
        Drag(Outside, Inside);
        Assert.Equal(["Box enter", "Box down", "Box exit", "Box enter"], Heard);
        Drag(Outside);
        Heard.Clear();
        // The up still goes to the box where the press began. The click is missing, because the
        // finger is elsewhere.
        Release(Outside);
        Assert.Equal(["Box up"], Heard);
    }

    [Fact]
    public void A_pressed_object_that_moves_away_is_told_that_the_finger_has_left()
    {
        var box = ShowBox("Ear");
        Press(Inside);
        // The finger stays at x = 100 while the box now begins at 500. The frame without new input
        // has to notice this.
        box.Place.AnchoredPosition += new Vector2(500, 0);
        Host.Frame();
        Assert.Equal("Box exit", Heard[^1]);
    }

    void ShowList() => Show("""
        List 400x400 at 0,0
          + ImageView
          + OnlyDragEar
          Entry 200x200 at 0,0
            + ImageView
            + Ear
        """);

    /// <param name="size">How much larger than a small window the screen is.</param>
    [Theory, InlineData(1, 9, true), InlineData(1, 10, false), InlineData(3, 29, true)]
    public void A_click_in_a_list_may_slip_a_little(int size, float slip, bool isClick)
    {
        // The permitted slip grows with the screen: 10 is too far at 1280x720, but 29 is still a
        // click at three times that size.
        Screen.Resize(1280 * size, 720 * size);
        ShowList();
        var place = Inside * size;
        Press(place);
        Drag(place + new Vector2(0, slip));
        Release(place + new Vector2(0, slip));
        Assert.Equal(isClick, Heard.Contains("Entry click"));
    }

    [Fact]
    public void A_drag_that_another_object_handles_is_not_a_click()
    {
        ShowList();
        Press(Inside);
        // The entry handles no drags, so they go to its parent, the list. The entry gets its up
        // before the drag begins, and the later release brings it no click.
        Drag(Inside + new Vector2(0, 20));
        Release(Inside + new Vector2(0, 20));
        Assert.Equal(
            ["Entry enter", "Entry down", "Entry up", "List drag begins", "List drag ends", "Entry exit"], Heard);
    }

    [Fact]
    public void An_event_reaches_all_components_of_the_first_object_that_handles_it_in_spite_of_errors()
    {
        // The picture is hit but listens to nothing, so the events climb to Inner and stop there
        // without reaching Outer. The Stumbler comes first and throws, yet both ears after it hear
        // the down, and the error appears among the complaints.
        Show("""
            Outer 400x400 at 0,0
              + Ear
              Inner
                + Stumbler
                + Ear
                + Ear
                Picture
                  + ImageView
            """);
        Press(Inside);
        Assert.Equal(["Inner enter", "Inner enter", "Inner down", "Inner down"], Heard);
        Assert.Contains(Complaints, static line => line.Contains("on purpose"));
    }

    [Fact]
    public void Disabling_events_during_a_press_ends_it_without_a_click()
    {
        ShowBox("DragEar");
        var events = new SceneObject("Events").Add<EventSystem>();
        Press(Inside);
        Drag(Inside + new Vector2(20, 0));
        Heard.Clear();

        // The pause begins in the middle of a drag. Nothing is heard while it lasts, and the
        // release and the tap made during it are dropped.
        events.Enabled = false;
        Assert.Null(EventSystem.Current);
        Release(Inside);
        Tap(Inside);
        Assert.Empty(Heard);

        // The interrupted press is closed in the first frame after the pause: up, end of the drag
        // and exit, so that the box is not left pressed. There is no click, because the release
        // was not made as a click.
        events.Enabled = true;
        Host.Frame();
        Assert.Equal(["Box up", "Box drag ends", "Box exit"], Heard);
        Tap(Inside);
        Assert.Contains("Box click", Heard);
    }

    /// <summary>More clicks would go on after the finger has stopped.</summary>
    [Fact]
    public void Two_clicks_during_a_short_pause_count_after_it()
    {
        ShowBox("Ear");
        // With this setting, presses made during a pause are kept for later, unlike in the test
        // above.
        Host.Pointers.KeepsPresses = true;
        var events = new SceneObject("Events").Add<EventSystem>();
        events.Enabled = false;
        for (int i = 0; i < 3; i++) Tap(Inside);
        Assert.Empty(Heard);

        events.Enabled = true;
        // A tap takes two frames, so nine would be enough for a third click to show itself if it
        // had been kept.
        for (int i = 0; i < 9; i++) Host.Frame();
        Assert.Equal(2, Heard.Count(static line => line == "Box click"));
    }

    /// <summary>The pause after a click lasts for some frames, which are long on a slow machine.</summary>
    [Fact]
    public void The_second_half_of_a_double_click_is_known_also_after_a_long_pause()
    {
        var box = ShowBox("Ear");
        Host.Pointers.KeepsPresses = true;
        var events = new SceneObject("Events").Add<EventSystem>();
        Tap(Inside);
        // Marks the tap on the box as the first half of a double click, which the press during the
        // pause has to match.
        Host.Pointers.LastClick.Remember(box);
        events.Enabled = false;
        Press(Inside);
        // The press is held through the 30 frames and delivered only after them. It still counts
        // as repeated, because the time of the pause must not separate it from the first click.
        for (int i = 0; i < 30; i++) Host.Frame();
        events.Enabled = true;
        Host.Frame();
        Assert.True(Host.Pointers.LastClick.IsRepeated);

        Release(Inside);
        Host.Frame();
        // The mark lasts only as long as the click it belongs to.
        Assert.False(Host.Pointers.LastClick.IsRepeated);
    }

    /// <param name="frames">The time between two clicks.</param>
    [Theory, InlineData(2, 1), InlineData(10, 2)]
    public void A_switch_ignores_a_double_click_but_not_somebody_who_goes_on_clicking(int frames, int changes)
    {
        const int Clicks = 4;
        var button = ShowBox("Button").Get<Button>()!;
        // With 2 frames between them, the four clicks make a single change, so the switch does not
        // flip back. With 10 frames they make two, so somebody who goes on clicking is not shut
        // out.
        button.TakesDoubleAsOne = true;
        int changed = 0;
        button.Click.Add(() => changed++);
        for (int click = 0; click < Clicks; click++)
        {
            Tap(Inside);
            for (int i = 0; i < frames; i++) Host.Frame();
        }
        Assert.Equal(changes, changed);
    }

    /// <summary>On a slow machine players click again before the page comes, and would press what lies there.</summary>
    [Theory, InlineData(0.4f, 0), InlineData(0.6f, 1)]
    public void A_second_click_does_nothing_on_a_page_that_has_just_opened(float seen, int clicks)
    {
        ShowBox("Button");
        Tap(Inside);
        // The long wait puts the first tap far in the past, so that only the opening of the page
        // can hold back the second one.
        Wait(2f);
        var page = ShowBox("Button", "Page");
        // Starts the time in which the new page ignores clicks. It has passed after 0.6 seconds
        // but not after 0.4.
        Host.Pointers.LastClick.NoticePage();
        int heard = 0;
        page.Get<Button>()!.Click.Add(() => heard++);
        Wait(seen);
        Tap(Inside);
        Assert.Equal(clicks, heard);

        void Wait(float seconds)
        {
            // A fractional number of frames is rounded up, since the loop runs while i is below
            // it.
            for (int i = 0; i < seconds * Clock.FramesPerSecond; i++) Host.Frame();
        }
    }

    /// <param name="late">How many frames the one stands for that gets the second click.</param>
    [Theory, InlineData(1), InlineData(6)]
    public void Four_quick_clicks_press_nothing_that_the_first_one_has_uncovered(int late)
    {
        int heard = 0;
        // Shop is shown first and lies at the same place under Close, so it would get the clicks
        // once Close is gone.
        ShowBox("Button", "Shop").Get<Button>()!.Click.Add(() => heard++);
        var window = ShowBox("Button", "Close");
        window.Get<Button>()!.Click.Add(() =>
        {
            window.IsActive = false;
            // Reports that the view has changed under the finger. The click handler does this
            // itself, right after hiding the window.
            Host.Pointers.LastClick.NoticeView();
        });
        for (int click = 0; click < 4; click++)
        {
            Input.PressMouse(Inside);
            // The second press arrives in one call that stands for several frames, as on a slow
            // machine. The protection must not run out just because of that.
            Host.Frame(click == 1 ? late : 1);
            Release(Inside);
            for (int i = 0; i < 5; i++) Host.Frame();
        }
        Assert.False(window.IsActive);
        Assert.Equal(0, heard);
    }

    [Fact]
    public void A_second_finger_counts_only_with_multi_touch()
    {
        ShowBox("Ear");
        Host.Pointers.IsMultiTouch = false;
        Press(Inside);
        // Without multi-touch the second finger is left out while the first press is held.
        Input.PressFinger(1, Inside);
        Host.Frame();
        Assert.Single(Host.Pointers.Touches);
        // Finger 1 is lifted before the setting changes, so that the next press is a new touch and
        // not the ignored one.
        Input.ReleaseFinger(1, Inside);
        Host.Pointers.IsMultiTouch = true;
        Input.PressFinger(1, Outside);
        Host.Frame();
        Assert.Equal([0, 1], Host.Pointers.Touches.Select(static touch => touch.Id));
    }

    [Fact]
    public void The_topmost_object_that_takes_touches_is_hit_even_when_it_is_invisible()
    {
        var box = ShowBox("Ear");
        var cover = NewCanvas("Cover", 5);
        var veil = Show("""
            Veil
              + ImageView
                m_color = #00000000
              + FadeGroup
                m_alpha = 0
            """, cover);
        // Colour and group are both fully transparent, yet the veil is hit, because only its
        // readiness to take touches and its order count.
        Assert.Equal(veil, Host.Pointers.HitAt(Inside));

        // Four ways to ignore touches.
        veil.Get<ImageView>()!.TakesTouches = false;
        Assert.Equal(box, Host.Pointers.HitAt(Inside));
        // Each way is undone before the next is tried, so that every assertion has only one
        // possible cause. The last one leaves touches on and merely moves the canvas behind the
        // box.
        veil.Get<ImageView>()!.TakesTouches = true;
        veil.Get<FadeGroup>()!.TakesTouches = false;
        Assert.Equal(box, Host.Pointers.HitAt(Inside));
        veil.Get<FadeGroup>()!.TakesTouches = true;
        cover.Get<TouchReceiver>()!.Enabled = false;
        Assert.Equal(box, Host.Pointers.HitAt(Inside));
        cover.Get<TouchReceiver>()!.Enabled = true;
        cover.Order = -1;
        Assert.Equal(box, Host.Pointers.HitAt(Inside));
    }

    /// <summary>
    /// The depth becomes z, where the smaller value is nearer.
    /// </summary>
    static Collider ShowArea(string name, float depth)
    {
        var area = new SceneObject(name).Add<BoxCollider>();
        area.Size = new Vector2(20f, 20f);
        area.Place.LocalPosition = new Vector3(0f, 0f, depth);
        return area;
    }

    [Fact]
    public void Colliders_have_order_0_and_their_depth()
    {
        ShowArea("far", 700f);
        var near = ShowArea("near", 500f);
        Assert.Equal(near.Object, Host.Pointers.HitAt(Inside));

        var box = ShowBox("Ear");
        Assert.Equal(box, Host.Pointers.HitAt(Inside));
        // The canvas was in front of the colliders until now. With order -1 it falls behind their
        // order 0, and the nearer collider at 500 is hit again.
        Canvas.Order = -1;
        Assert.Equal(near.Object, Host.Pointers.HitAt(Inside));
    }

    [Fact]
    public void Escape_counts_as_the_back_key_for_one_frame()
    {
        // The key is never released, so it still counts as held in the second frame, while the
        // back signal belongs only to the frame of the press.
        Input.PressKey(Key.Escape);
        Host.Frame();
        Assert.True(Host.Keyboard.IsBackPressed);
        Host.Frame();
        Assert.False(Host.Keyboard.IsBackPressed);
        Assert.True(Host.Keyboard.IsAnyHeld);
    }
}
