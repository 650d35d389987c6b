namespace kvo.client.tests.battle;

public sealed class MotionWatchTests
{
    [Fact]
    public void Each_moment_of_a_motion_that_can_be_seen_comes_once_in_each_run()
    {
        var watch = new MotionWatch();
        watch.Begin();
        // The motion begins, stands still, goes on and repeats. Then it is replaced by another one.
        Assert.Equal([0f], Seen(motion: 1, time: 0f));
        Assert.Equal([], Seen(motion: 1, time: 0f));
        Assert.Equal([0.2f], Seen(motion: 1, time: 0.3f));
        Assert.Equal([0f], Seen(motion: 1, time: 0.1f));
        Assert.Equal([0f, 0.2f], Seen(motion: 2, time: 0.25f));
        // The next one can't be seen at first.
        watch.PassOver(motion: 3, time: 0.25f);
        Assert.Equal([0.4f], Seen(motion: 3, time: 0.5f));

        float[] Seen(int motion, float time)
        {
            watch.Look(motion, time);
            return [.. new[] { 0f, 0.2f, 0.4f }.Where(watch.HasPassed)];
        }
    }
}
