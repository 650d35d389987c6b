using kvo.engine.text;

namespace kvo.client.tests.ui;

public sealed class RunningNumberTests : UiTest
{
    [Fact]
    public void Numbers_run_to_what_they_have_become_and_words_change_at_once()
    {
        var view = Show<TextLabel>("Level 100x20\n  + TextLabel\n    m_text = \"24 / 35\"\n  Name\n    + TextLabel");
        var name = view.Object.Find<TextLabel>("Name")!;
        name.Text = "剣士 1";
        RunningNumbers.Follow(view, () => (view.Text, name.Text) = ("24 / 135", "弓使い 2"));
        Assert.Equal(("24 / 35", "弓使い 2"), (view.Text, name.Text));
        Frames(10);
        Assert.InRange(int.Parse(view.Text["24 / ".Length..]), 100, 134);
        Frames(21);
        Assert.Equal("24 / 135", view.Text);
    }

    [Fact]
    public void What_is_written_meanwhile_stays()
    {
        var view = Show<TextLabel>("Level 100x20\n  + TextLabel\n    m_text = \"1\"");
        RunningNumbers.Follow(view, () => view.Text = "100");
        Host.Frame();
        view.Text = "7";
        Frames(21);
        Assert.Equal("7", view.Text);
    }

    [Fact]
    public void A_number_that_has_changed_twice_glows_and_then_looks_as_before()
    {
        var view = Show<TextLabel>("Level 100x20\n  + TextLabel\n    m_text = \"1\"\n    m_color = #1F2547");
        var own = view.Color;
        RunningNumbers.Follow(view, () => view.Text = "100");
        Frames(5);
        Assert.NotEqual(own, view.Color);
        RunningNumbers.Follow(view, () => view.Text = "200");
        Frames(60);
        Assert.Equal(own, view.Color);
    }
}
