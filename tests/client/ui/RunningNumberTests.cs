/*
 * Checks RunningNumbers.Follow, which runs a callback that sets texts and then lets the number in
 * the followed label count from its old value to the new one. The tests step the frames themselves
 * and read the label in between.
 */
using kvo.engine.text;

namespace kvo.client.tests.ui;

public sealed class RunningNumberTests : UiTest
{
    [Fact]
    public void Numbers_run_to_their_new_values_and_words_change_at_once()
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

    /// <param name="other">In the second case it is what the number shows at the moment.</param>
    [Theory, InlineData("100", "7"), InlineData("2", "1")]
    public void A_text_that_is_set_while_the_number_runs_is_kept(string grown, string other)
    {
        var view = Show<TextLabel>("Level 100x20\n  + TextLabel\n    m_text = \"1\"");
        RunningNumbers.Follow(view, () => view.Text = grown);
        // After one frame the run from 1 to 2 still shows 1. The text set next then equals the
        // shown one, and it must end the run all the same.
        Host.Frame();
        view.Text = other;
        Frames(21);
        Assert.Equal(other, view.Text);
    }

    [Fact]
    public void A_changed_number_glows_for_a_moment()
    {
        var view = Show<TextLabel>("Level 100x20\n  + TextLabel\n    m_text = \"1\"\n    m_color = #1F2547");
        var own = view.Color;
        RunningNumbers.Follow(view, () => view.Text = "100");
        Frames(5);
        Assert.NotEqual(own, view.Color);
        // The second run starts while the label may still glow, so the colour to return to must
        // stay the one from before the first run.
        RunningNumbers.Follow(view, () => view.Text = "200");
        Frames(60);
        Assert.Equal((own, "200"), (view.Color, view.Text));
    }
}
