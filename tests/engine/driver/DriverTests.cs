/*
 * Checks that the driver can operate a screen by naming its controls. The tests show a scene text,
 * let the driver tap, type or drag, and then look at what the scene's components have counted or
 * stored. Failures have to arrive as a DriverException whose message helps to find the cause.
 */
using kvo.engine.driver;
using kvo.engine.tests.ui;
using kvo.engine.ui;

namespace kvo.engine.tests.driver;

public sealed class DriverTests : ScreenTest
{
    readonly Driver m_driver;

    public DriverTests() => m_driver = new Driver(Host) { Patience = 2f };

    /// <summary>
    /// The click lines of the House text call these methods by name. Knocks counts the clicks that
    /// have really arrived.
    /// </summary>
    sealed class Door : Component
    {
        public int Knocks;

        void Knock() => Knocks++;

        void Open() => Object.Find("Room")!.IsActive = true;
    }

    /// <summary>
    /// Room starts switched off and becomes active only through Lock, whose click calls
    /// Door.Open().
    /// </summary>
    const string House = """
        House 400x300 at 0,0
          + Door
          Bell 100x50 at 10,10
            + Button
            Face
              + ImageView
            Label
              + TextLabel
                m_text = "りん"
            click -> :Door.Knock()
          Lock 100x50 at 10,100
            + ImageView
            + Button
            click -> :Door.Open()
          Room 100x50 at 10,200 off
            + ImageView
            + Button
            click -> :Door.Knock()
        """;

    /// <summary>
    /// The three targets lead to the same button: its name, its path from the root, and the text of
    /// the label inside it.
    /// </summary>
    [Theory, InlineData("Bell"), InlineData("House/Bell"), InlineData("りん")]
    public void Controls_are_found_by_name_path_or_text(string target)
    {
        var door = Show(House).Get<Door>()!;

        m_driver.Tap(target);

        Assert.Equal(1, door.Knocks);
    }

    [Fact]
    public void The_driver_waits_for_a_target_that_appears_later()
    {
        var door = Show(House).Get<Door>()!;

        m_driver.Tap("Lock");
        // Room is tapped right after the click that activates it, so the driver may have to wait
        // until it can be touched.
        m_driver.Tap("Room");

        Assert.Equal(1, door.Knocks);
    }

    [Fact]
    public void A_covered_target_is_not_touched_and_the_error_names_the_cover()
    {
        var house = Show(House);
        // The curtain is shown later, has the same 400x300 as the house and therefore covers the
        // bell.
        Show("""
            Curtain 400x300 at 0,0
              + ImageView
            """);

        var failure = Assert.Throws<DriverException>(() => m_driver.Tap("Bell"));

        Assert.Contains("Curtain lies over it", failure.Message);
        Assert.Equal(0, house.Get<Door>()!.Knocks);
    }

    [Fact]
    public void The_error_for_a_missing_target_lists_the_texts_on_the_screen()
    {
        Show(House);

        Assert.Contains("りん", Assert.Throws<DriverException>(() => m_driver.Tap("Garden")).Message);
    }

    [Fact]
    public void Typed_text_goes_into_the_field_that_was_tapped()
    {
        var field = Show("""
            Field 300x50 at 0,0
              + ImageView
              + TextInput
                m_label = Label
              Label
                + TextLabel
            """).Get<TextInput>()!;

        // Type names no target, so the tap has to come first to choose the field.
        m_driver.Tap("Field");
        m_driver.Type("ハル");

        Assert.Equal("ハル", field.Text);
    }

    [Fact]
    public void A_drag_moves_a_slider()
    {
        var slider = Show("""
            Slider 200x40 at 0,0
              + ImageView
              + Slider
                m_max = 10
                m_value = 5
                m_knob = Knob
              Knob 40x40 at 80,0
                + ImageView
            """).Get<Slider>()!;

        // The knob's centre is at 80 + 20 = 100, the middle of the slider. A drag of 500 goes far
        // beyond the width of 200, and the value has to stop at m_max.
        m_driver.Drag("Knob", new Vector2(500f, 0f));

        Assert.Equal(10f, slider.Value);
    }
}
