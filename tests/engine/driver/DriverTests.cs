using kvo.engine.driver;
using kvo.engine.tests.ui;
using kvo.engine.ui;

namespace kvo.engine.tests.driver;

public sealed class DriverTests : ScreenTest
{
    readonly Driver m_driver;

    public DriverTests() => m_driver = new Driver(Host) { Patience = 2f };

    sealed class Door : Component
    {
        public int Knocks;

        void Knock() => Knocks++;

        void Open() => Object.Find("Room")!.IsActive = true;
    }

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

    [Theory, InlineData("Bell"), InlineData("House/Bell"), InlineData("りん")]
    public void Controls_are_found_by_name_path_or_text(string target)
    {
        var door = Show(House).Get<Door>()!;

        m_driver.Tap(target);

        Assert.Equal(1, door.Knocks);
    }

    [Fact]
    public void A_target_that_comes_later_is_waited_for()
    {
        var door = Show(House).Get<Door>()!;

        m_driver.Tap("Lock");
        m_driver.Tap("Room");

        Assert.Equal(1, door.Knocks);
    }

    [Fact]
    public void What_a_finger_could_not_reach_is_not_touched()
    {
        var house = Show(House);
        Show("""
            Curtain 400x300 at 0,0
              + ImageView
            """);

        var failure = Assert.Throws<DriverException>(() => m_driver.Tap("Bell"));

        Assert.Contains("Curtain lies over it", failure.Message);
        Assert.Equal(0, house.Get<Door>()!.Knocks);
    }

    [Fact]
    public void A_missing_target_names_what_the_screen_says_instead()
    {
        Show(House);

        Assert.Contains("りん", Assert.Throws<DriverException>(() => m_driver.Tap("Garden")).Message);
    }

    [Fact]
    public void Text_goes_into_the_field_that_was_tapped()
    {
        var field = Show("""
            Field 300x50 at 0,0
              + ImageView
              + TextInput
                m_label = Label
              Label
                + TextLabel
            """).Get<TextInput>()!;

        m_driver.Tap("Field");
        m_driver.Type("ハル");

        Assert.Equal("ハル", field.Text);
    }

    [Fact]
    public void A_drag_moves_what_follows_the_finger()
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

        m_driver.Drag("Knob", new Vector2(500f, 0f));

        Assert.Equal(10f, slider.Value);
    }
}
