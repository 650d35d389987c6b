/*
 * Checks the texts made from an hours:minutes:seconds countdown: Next leaves out the hours, Full
 * leaves out the seconds, and dashes stay dashes.
 */
namespace kvo.client.tests.flow;

public sealed class StaminaTimerTextTests
{
    [Theory]
    [InlineData("26:05:09", "5分09秒", "26時間05分")]
    [InlineData("0:04:07", "4分07秒", "4分")]
    [InlineData("0:00:09", "9秒", "0分")]
    [InlineData("--:--:--", "----", "----")]
    public void The_time_until_stamina_recovers_is_shown_as_a_text(string count, string next, string full) =>
        Assert.Equal((next, full), (StaminaTimerText.Next(count), StaminaTimerText.Full(count)));
}
