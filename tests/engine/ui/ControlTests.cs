/*
 * Drives buttons, sliders and toggles with taps, presses and drags, and compares what they show
 * with what they report. The templates link the events of a control to a Witness on the same
 * object, which lists what it hears. Tap, Press and Drag run frames themselves, so asserts can
 * follow directly, and changes made from code are checked without a frame between.
 */
using kvo.engine.numbers;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class ControlTests : ScreenTest
{
    static readonly Sprite Down = new("down", Texture.White, 0, 0, 1, 1);

    public override object? FindAsset(Type type, string path) => path == "down" ? Down : null;

    /// <summary>Remembers the values of events.</summary>
    sealed class Witness : Component
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// The links in the templates find these handlers by name, as in "click -&gt;
        /// :Witness.OnClick()", so renaming one means changing the templates too.
        /// </summary>
        void OnClick() => Heard.Add("click");
        void OnNumber(float value) => Heard.Add($"{value}");
        void OnSwitch(bool isOn) => Heard.Add(isOn ? "on" : "off");
    }

    SceneObject ShowButton() => Show("""
        Button 100x50 at 0,0
          + ImageView
          + Button
            m_pressed = down
            m_disabledTint = #808080
            m_sink = 4
            m_fade = 0.5
          + Witness
          Label 100x50 at 0,0
            + TextLabel
          click -> :Witness.OnClick()
        """);

    [Fact]
    public void A_button_works_only_while_it_is_interactable()
    {
        var top = ShowButton();
        var button = top.Get<Button>()!;
        var heard = top.Get<Witness>()!.Heard;
        int added = 0;
        button.Click.Add(() => added++);
        Tap(top);
        Assert.Single(heard);

        button.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        Tap(top);
        button.Interactable = true;
        button.Enabled = false;
        Tap(top);
        // A press from code is refused as well while the button is not enabled.
        button.Press();
        Assert.Single(heard);

        button.Enabled = true;
        // Clear drops the listener added from code but keeps the link of the template, so the
        // Witness hears a second click while added stays 1.
        button.Click.Clear();
        button.Press();
        Assert.Equal((2, 1), (heard.Count, added));
    }

    [Fact]
    public void A_pressed_button_changes_its_picture_and_moves_its_content_down()
    {
        var top = ShowButton();
        var label = top.Find("Label")!.Place;
        float before = label.Position.Y;
        Press(PlaceOf(top));
        Assert.Same(Down, top.Get<ImageView>()!.StateSprite);
        Assert.Equal(before - 0.04f, label.Position.Y, 4);
        // The mouse is still held here. Leaving the button is enough to undo the pressed look.
        Drag(new Vector2(900, 300));
        Assert.Null(top.Get<ImageView>()!.StateSprite);
        Assert.Equal(before, label.Position.Y, 4);
    }

    [Fact]
    public void A_control_can_look_disabled_and_work_all_the_same()
    {
        var top = ShowButton();
        var button = top.Get<Button>()!;
        button.LooksDisabled = true;
        // The disabled look must survive switching the button off and on.
        button.Enabled = false;
        button.Enabled = true;
        Assert.Equal(Color.Parse("#808080"), top.Get<ImageView>()!.Tint);
        Assert.Equal(0.5f, top.Find<TextLabel>("Label")!.Tint.A);
        Tap(top);
        Assert.Single(top.Get<Witness>()!.Heard);
    }

    [Fact]
    public void A_slider_reports_changes_at_once_also_those_caused_by_new_limits()
    {
        var top = Show("""
            Slider 200x40 at 0,0
              + Slider
                m_max = 10
                m_whole = yes
                m_knob = Track/Knob
                m_bar = Track/Bar
              + ImageView
              + Witness
              Track 100x10 at 50,15
                Bar 100x10 at 0,0
                Knob 20x20 at 0,0
              changed -> :Witness.OnNumber()
            """);
        var slider = top.Get<Slider>()!;
        var heard = top.Get<Witness>()!.Heard;
        // The new minimum raises the value to 1, the first report. Then 7.4 is rounded to 7,
        // setting 7 again reports nothing, 99 is cut to 10, and the new maximum pulls the value
        // down to 5.
        slider.Min = 1;
        slider.Value = 7.4f;
        slider.Value = 7f;
        slider.Value = 99f;
        slider.Max = 5;
        Assert.Equal(["1", "7", "10", "5"], heard);

        // A quarter of the way between the limits.
        Press(new Vector2(75, 700));
        // The track covers x from 50 to 150, so 75 gives 1 + 0.25 * (5 - 1) = 2.
        Assert.Equal(2f, slider.Value);
        Drag(new Vector2(500, 600));
        Assert.Equal(5f, slider.Value);
        Assert.Equal(100f, top.Find("Track/Bar")!.Place.Size.X, 3);
        Assert.Equal(50f, top.Find("Track/Knob")!.Place.LocalPosition.X, 3);
    }

    [Fact]
    public void A_toggle_shows_and_reports_each_change()
    {
        var top = Show("""
            Switch 100x50 at 0,0
              + ImageView
              + Toggle
                m_mark = On
                m_offMark = Off
              + Witness
              On
              Off
              changed -> :Witness.OnSwitch()
            """);
        Tap(top);
        Assert.Equal((true, false), (top.Find("On")!.IsActive, top.Find("Off")!.IsActive));
        // Switches the marks without a report, which is why no "off" is in the list below.
        top.Get<Toggle>()!.SetSilently(false);
        Assert.Equal((false, true), (top.Find("On")!.IsActive, top.Find("Off")!.IsActive));
        top.Get<Toggle>()!.IsOn = true;
        Assert.Equal(["on", "on"], top.Get<Witness>()!.Heard);
    }
}
