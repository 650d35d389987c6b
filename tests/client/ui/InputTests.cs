/*
 * Tests the way from raw touches, keys and the wheel to the calls that the game listens to. Most
 * tests register listeners through Hear, feed Input or InputManager, advance the host and compare
 * the text that Heard returns. The order of that text is the order of the calls, and Heard empties
 * the list, so each check covers only what came since the last one. Other tests watch the state of
 * the pointer system or of a component directly, because the effect there is a pause, a colour or
 * a scale.
 */
using ExpandComponent;
using kvo.engine.input;
using kvo.engine.numbers;
using kvo.engine.ui;
using static kvo.client.ui.InputManager;

namespace kvo.client.tests.ui;

public sealed class InputTests : UiTest
{
    readonly List<string> m_heard = [];

    static InputManager Inputs => InputManager.Instance;

    /// <summary>
    /// Registers a listener that notes the call and returns false, which leaves the event
    /// unhandled, so later listeners hear it too. TrimEnd removes the space that remains when there
    /// is no sender, as with the back key.
    /// </summary>
    void Hear(Func func, string mark = "") => Inputs.AddCall(func, sender =>
    {
        m_heard.Add($"{mark}{func} {sender}".TrimEnd());
        return false;
    });

    string Heard()
    {
        var text = string.Join(", ", m_heard);
        m_heard.Clear();
        return text;
    }

    [Fact]
    public void Input_callbacks_run_in_order_until_one_has_handled_the_event()
    {
        // This listener is kept in a variable because RemoveCall needs the same delegate. It
        // returns true, which keeps the event from the third listener until it is removed.
        OnButtonInterceptCall second = _ => { m_heard.Add("second"); return true; };
        Hear(Func.Click, mark: "first ");
        Inputs.AddCall(Func.Click, second);
        Hear(Func.Click, mark: "third ");
        Inputs.PointerClick("Ok");
        Assert.Equal("first Click Ok, second", Heard());
        Inputs.RemoveCall(Func.Click, second);
        Inputs.PointerClick("Ok");
        Assert.Equal("first Click Ok, third Click Ok", Heard());
    }

    /// <summary>
    /// The control's name triggers Back first and the ordinary Click afterwards. Upper and lower
    /// case matter, as the last row shows.
    /// </summary>
    [Theory]
    [InlineData("Back_Btn", "Back, Click Back_Btn")]
    [InlineData("BackButton", "Back, Click BackButton")]
    [InlineData("Panel_Bg", "Back, Click Panel_Bg")]
    [InlineData("backbutton", "Click backbutton")]
    public void Controls_with_certain_names_work_like_the_back_key(string sender, string heard)
    {
        Hear(Func.Back);
        Hear(Func.Click);
        Inputs.PointerClick(sender);
        Assert.Equal(heard, Heard());
    }

    [Fact]
    public void The_back_key_works_once_for_each_press_and_not_under_a_cover()
    {
        Hear(Func.Back);
        Input.PressKey(Key.Escape);
        Frames(5);
        Assert.Equal("Back", Heard());
        // Without this release the key would still count as held, and the silence below would
        // prove nothing about the cover.
        Input.ReleaseKey(Key.Escape);

        CanvasCoverManager.Instance.SetActiveCover(CanvasCoverManager.Type.Connecting, true);
        Input.PressKey(Key.Escape);
        Frames(2);
        // The direct call is blocked by the cover as well, not just the key.
        Inputs.PublicBackKeyPush();
        Assert.Equal("", Heard());
    }

    /// <summary>
    /// Reports stop at 16 even if the touch lasts 30 frames, while a touch of 10 frames gives 10
    /// and no long click. Moving by 14 is tolerated. Moving by 16 prevents the long click but not
    /// the reports.
    /// </summary>
    [Theory]
    [InlineData(30, 0, 16, "LongClick")]
    [InlineData(10, 0, 10, "")]
    [InlineData(30, 14, 16, "LongClick")]
    [InlineData(30, 16, 16, "")]
    public void A_long_press_becomes_a_long_click_after_sixteen_reports(int frames, int moved,
        int reports, string end)
    {
        var trigger = Show<InputTrigger>(
            "Unit 200x100 at 100,100\n  + ImageView\n  + InputTrigger\n    m_bEnableLongClick = yes");
        foreach (var func in (Func[])[Func.Down, Func.Pushing, Func.LongClick, Func.Up, Func.Click]) Hear(func);
        var place = PlaceOf(trigger);
        Press(place);
        if (moved > 0) Input.MoveMouse(place + new Vector2(moved, 0f));
        Frames(frames - 1);
        Release(place + new Vector2(moved, 0f));
        var parts = Heard().Split(", ");
        Assert.Equal(reports, parts.Count(static part => part == "Pushing Unit"));
        // The reports are counted apart, so that here the order of the other events can be
        // compared. A long click doesn't replace the Click that follows Up.
        Assert.Equal(
            end.Length > 0
                ? ["Down Unit", $"{end} Unit", "Up Unit", "Click Unit"] : ["Down Unit", "Up Unit", "Click Unit"],
            parts.Where(static part => part != "Pushing Unit"));
    }

    [Fact]
    public void A_trigger_ignores_touches_while_too_many_fingers_are_down()
    {
        PointerSystem.Current.IsMultiTouch = true;
        var trigger = Show<InputTrigger>("Unit 200x100 at 100,100\n  + ImageView\n  + InputTrigger");
        Hear(Func.Down);
        // This finger rests beside the trigger and stays down to the end. It counts all the same,
        // so the touch on the trigger is one too many.
        Input.PressFinger(0, new Vector2(900, 300));
        Input.PressFinger(1, PlaceOf(trigger));
        Host.Frame();
        Assert.Equal("", Heard());
        Input.ReleaseFinger(1, PlaceOf(trigger));
        Frames(2);
        // With two fingers allowed, the same touch is accepted. It has to be a new press, since
        // the earlier one was ignored.
        trigger.SetReceptionPointerCounter(2);
        Input.PressFinger(1, PlaceOf(trigger));
        Host.Frame();
        Assert.Equal("Down Unit", Heard());
    }

    [Fact]
    public void Greying_out_twice_halves_the_colours_only_once()
    {
        var trigger = Show<InputTrigger>(
            "Unit 200x100 at 100,100\n  + InputTrigger\n  Face 10x10\n    + ImageView\n      m_color = #804020");
        var face = trigger.Object.GetBelow<ImageView>()!;
        trigger.SetColorEffectiveness(false);
        trigger.SetColorEffectiveness(false);
        Assert.Equal("#402010FF", Hex(face.Color));
        // The alpha changes while the trigger is grey. Restoring must bring back the colours 80 40
        // 20 and keep this new alpha of 00.
        face.Color = face.Color.WithAlpha(0f);
        trigger.SetColorEffectiveness(true);
        trigger.SetColorEffectiveness(true);
        Assert.Equal("#80402000", Hex(face.Color));
    }

    /// <summary>
    /// The span is measured in time, not in frames: 2 frames of length 3 count like 6 of length 1
    /// and still make a double click, while 12 are too many.
    /// </summary>
    [Theory]
    [InlineData(6, "double b")]
    [InlineData(12, "single a, single b")]
    [InlineData(2, "double b", 3)]
    public void Two_clicks_in_quick_succession_are_a_double_click(int framesBetween, string expected, int length = 1)
    {
        // Double clicks also work while a battle stands still.
        Clock.Scale = 0f;
        var clicks = new InputDoubleClick
        {
            SingleClickAction = sender => { m_heard.Add($"single {sender}"); return true; },
            DoubleClickAction = sender => { m_heard.Add($"double {sender}"); return true; },
        };
        Host.Frame(length);
        clicks.Run("a");
        for (int i = 0; i < framesBetween; i++) Host.Frame(length);
        clicks.Run("b");
        // A single click is held back until no second one can follow, so the last one needs these
        // frames to be reported.
        Frames(20);
        Assert.Equal(expected, Heard());
    }

    [Fact]
    public void Cancelling_touches_lasts_for_one_frame()
    {
        Inputs.CancelTouching();
        // The request takes effect with the next frame, lasts for that one and then ends by
        // itself.
        Assert.False(Inputs.IsTouchingCancel);
        Host.Frame();
        Assert.True(Inputs.IsTouchingCancel);
        Host.Frame();
        Assert.False(Inputs.IsTouchingCancel);
        Host.Frame();
        Assert.False(Inputs.IsTouchingCancel);
    }

    /// <param name="length">A slow machine has long frames, and a pause of five of them would lose clicks.</param>
    [Theory, InlineData(1, 5), InlineData(3, 3)]
    public void Touches_are_ignored_for_some_frames_after_a_click(int length, int pause)
    {
        var system = new SceneObject("Events");
        system.Add<ExpandEventSystemObserver>();
        system.Add<ExpandEventSystem>();
        Show("Row 400x100 at 100,100"
            + "\n  A 100x100 at 0,0\n    + ImageView\n    + ExpandButton"
            + "\n  B 100x100 at 200,0\n    + ImageView\n    + ExpandButton");
        var a = Canvas.Object.FindBelow("A")!.Get<ExpandButton>()!;
        var b = Canvas.Object.FindBelow("B")!.Get<ExpandButton>()!;
        int clicks = 0;
        // The click on A tries to click B from inside its own handler. B has to refuse, as A's
        // click is still being processed, so the counter stays at 0.
        a.Click.Add(() => b.OnPointerClick(new PointerEvent(0)));
        b.Click.Add(() => clicks++);
        Press(PlaceOf(a));
        Release(PlaceOf(a));
        Assert.Equal(0, clicks);
        Assert.Contains("PointerUpClick Other button process is working", Complaints);

        for (int i = 1; i <= pause; i++)
        {
            Host.Frame(length);
            // Touches come back exactly on the last frame of the pause, neither earlier nor later.
            Assert.Equal(i == pause, PointerSystem.Current.IsOn);
        }
        Press(PlaceOf(b));
        Release(PlaceOf(b));
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Two_fingers_can_zoom_within_the_limits_of_the_owner()
    {
        var system = new SceneObject("Events");
        system.Add<ExpandEventSystemObserver>();
        system.Add<ExpandEventSystem>();
        var scalable = new SceneObject("Map").Add<cScalableComponent>();
        float limit = 10f;
        // The owner decides: a scale for which this returns false isn't taken over.
        scalable.OnPinchAction = scale => scale <= limit;
        Assert.True(PointerSystem.Current.IsMultiTouch);
        Input.PressFinger(0, new Vector2(100, 100));
        Input.PressFinger(1, new Vector2(200, 100));
        Host.Frame();
        // The distance of the fingers grows from 100 to 200, and these 100 units add 0.1 to the
        // scale.
        Input.MoveFinger(1, new Vector2(300, 100));
        Host.Frame();
        Assert.Equal(1.1f, scalable.NowScale, 0.0001f);
        // Another 100 units would give 1.2, which is over the limit, so the scale stays at 1.1.
        limit = 1.1f;
        Input.MoveFinger(1, new Vector2(400, 100));
        Host.Frame();
        Assert.Equal(1.1f, scalable.NowScale, 0.0001f);
        Input.ReleaseFinger(0, new Vector2(100, 100));
        Input.ReleaseFinger(1, new Vector2(400, 100));
        Frames(3);
        // With a mouse, the wheel does the same.
        limit = 10f;
        Input.TurnWheel(new Vector2(300, 300), new Vector2(0, 2));
        Host.Frame();
        Assert.Equal(1.3f, scalable.NowScale, 0.0001f);
        // A quick turn beyond the limit goes as far as it can.
        limit = 1.55f;
        // The turn is applied in steps of 0.1: from 1.3, the steps to 1.4 and 1.5 are accepted and
        // 1.6 is refused. Applied as a whole, 1.8 would be refused and nothing would change.
        Input.TurnWheel(new Vector2(300, 300), new Vector2(0, 5));
        Host.Frame();
        Assert.Equal(1.5f, scalable.NowScale, 0.0001f);
        scalable.PauseScroll = true;
        Input.TurnWheel(new Vector2(300, 300), new Vector2(0, -2));
        Host.Frame();
        Assert.Equal(1.5f, scalable.NowScale, 0.0001f);
        scalable.Enabled = false;
        Assert.False(PointerSystem.Current.IsMultiTouch);
    }

    static string Hex(Color color) => $"#{Hex(color.R)}{Hex(color.G)}{Hex(color.B)}{Hex(color.A)}";
    /// <summary>
    /// Rounding, instead of cutting off, keeps a halved or restored colour from ending one below
    /// its value.
    /// </summary>
    static string Hex(float part) => $"{(int)MathF.Round(part * 255):X2}";
}
