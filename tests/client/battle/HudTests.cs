/*
 * Checks three small calculations of the battle display: the spacing of unit icons, the text of
 * the time limit and the text for the number of targets.
 */
namespace kvo.client.tests.battle;

/// <summary>
/// Eleven icons take 11 * 100 + 10 * 8 = 1180. Twelve need 1200 without gaps, so their eleven gaps
/// share -20, which is -1.818182 each, and the icons overlap slightly.
/// </summary>
public sealed class HudTests
{
    /// <summary>Icons are 100 wide here, with gaps of 8.</summary>
    [Theory, InlineData(1, 8f), InlineData(11, 8f), InlineData(12, -1.818182f), InlineData(21, -46f)]
    public void Any_number_of_unit_icons_fits_into_one_row(int count, float spacing) =>
        Assert.Equal(spacing, PlayerIconScrollView.SpacingFor(count, capacity: 11, width: 100f, spacing: 8f), 0.0001f);

    /// <summary>
    /// Thirty steps make a second, and a second that has begun is rounded up: 31 steps show 00:02,
    /// and 00:00 appears only at 0.
    /// </summary>
    [Theory]
    [InlineData(1800, "01:00"), InlineData(1770, "00:59"), InlineData(31, "00:02"), InlineData(1, "00:01")]
    [InlineData(0, "00:00")]
    public void The_time_limit_shows_each_second_from_its_beginning(int steps, string text) =>
        Assert.Equal(text, TimeLimitView.GetText(steps));

    [Theory, InlineData(-1, "ALL"), InlineData(3, "3")]
    public void A_unit_that_hits_all_enemies_shows_a_word_in_place_of_a_number(int targets, string text) =>
        Assert.Equal(text, PlayerInfoZone.GetTargetNumText(targets));
}
