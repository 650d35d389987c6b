using kvo.client.battle;

namespace kvo.client.tests;

public sealed class MotionWatchTests
{
    [Fact]
    public void Each_moment_of_a_motion_comes_once_in_each_run_the_first_one_too()
    {
        var watch = new MotionWatch();
        watch.Begin();
        // The motion begins, stands still, goes on and repeats. Then it is replaced by another one.
        Assert.Equal([0f], Seen(motion: 1, time: 0f));
        Assert.Equal([], Seen(motion: 1, time: 0f));
        Assert.Equal([0.2f], Seen(motion: 1, time: 0.3f));
        Assert.Equal([0f], Seen(motion: 1, time: 0.1f));
        Assert.Equal([0f, 0.2f], Seen(motion: 2, time: 0.25f));

        float[] Seen(int motion, float time)
        {
            watch.Look(motion, time);
            return [.. new[] { 0f, 0.2f, 0.4f }.Where(watch.HasPassed)];
        }
    }
}
