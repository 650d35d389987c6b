using kvo.client.battle;

namespace kvo.client.tests;

public sealed class HudTests
{
    /// <summary>Icons are 100 wide here, with gaps of 8.</summary>
    [Theory, InlineData(1, 8f), InlineData(11, 8f), InlineData(12, -1.818182f), InlineData(21, -46f)]
    public void However_many_icons_there_are_they_fit_into_one_row(int count, float spacing) =>
        Assert.Equal(spacing, PlayerIconScrollView.SpacingFor(count, capacity: 11, width: 100f, spacing: 8f), 0.0001f);

    [Theory]
    [InlineData(1800, "01:00"), InlineData(1770, "00:59"), InlineData(31, "00:02"), InlineData(1, "00:01")]
    [InlineData(0, "00:00")]
    public void The_second_that_has_begun_counts(int steps, string text) =>
        Assert.Equal(text, TimeLimitView.GetText(steps));

    [Theory, InlineData(-1, "ALL"), InlineData(3, "3")]
    public void Whoever_strikes_everybody_has_no_number_of_targets(int targets, string text) =>
        Assert.Equal(text, PlayerInfoZone.GetTargetNumText(targets));
}
