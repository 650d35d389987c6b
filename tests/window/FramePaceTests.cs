/*
 * Feeds FramePace a hundred pictures of given durations and checks that the motion seen on each
 * matches the time that has passed, even when no new frame is due or several are.
 */
namespace kvo.window.tests;

public sealed class FramePaceTests
{
    /// <param name="milliseconds">How long the pictures take, again and again.</param>
    [Theory]
    [InlineData(7)]
    [InlineData(17, 16, 17)]
    [InlineData(40)]                        // fewer than thirty a second
    [InlineData(17, 17, 210, 17, 17)]       // a hitch
    public void Each_picture_shows_as_much_motion_as_time_has_passed(params int[] milliseconds)
    {
        var pace = new FramePace();
        int frames = 0, length = 1;
        double last = 0;
        for (int i = 0; i < 100; i++)
        {
            var passed = TimeSpan.FromMilliseconds(milliseconds[i % milliseconds.Length]);
            int due = pace.Advance(passed);
            frames += due;
            if (due > 0) length = due;
            // The picture lies between the last step's start and end: with 10 frames, a last step
            // of 2 and a share of 0.5, it shows frame 9. A picture without a new frame keeps the
            // length of the step before.
            double shown = frames - length * (1.0 - Math.Min(1f, pace.Share));
            Assert.Equal(passed.TotalSeconds * Clock.FramesPerSecond, shown - last, 0.05);
            last = shown;
        }
    }
}
