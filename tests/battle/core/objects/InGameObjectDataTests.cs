/*
 * Checks in which step a leaving figure reports that it is gone, and where its bones lie once it
 * is scaled and turned. Both tests get their skeleton from Figure and hand it to SetupObject
 * first. Time passes only through UpdateFade followed by Action, one pair a step.
 */
using kvo.engine.skeleton;
using static kvo.battle.InGameObjectData;

namespace kvo.battle.tests.core;

public sealed class InGameObjectDataTests
{
    static SkeletonData Figure(bool hasLostMotion) => new()
    {
        bones = [new() { name = "root" }, new() { name = "shot", parent = 0, x = -50f, y = 20f }],
        motions = hasLostMotion ? [new() { name = "dead", length = 1f }] : [],
    };

    [Theory]
    [InlineData(DestroyType.Instant, true, 0)]
    [InlineData(DestroyType.Dont, true, 0)]
    [InlineData(DestroyType.Boss, true, 0)]
    [InlineData(DestroyType.Fade, true, 15)]
    [InlineData(DestroyType.Suitable, true, 31)]
    [InlineData(DestroyType.Suitable, false, 0)]
    [InlineData(DestroyType.SuitableAfterFade, true, 46)]
    [InlineData(DestroyType.SuitableAfterFade, false, 15)]
    public void Leaving_takes_as_many_steps_as_its_motion_or_fade(DestroyType type, bool hasLostMotion, int expected)
    {
        var data = new InGameObjectData();
        data.SetupObject(Figure(hasLostMotion));
        // The callback reads step when it runs, so 0 means within DestroyObject itself. The motion
        // of 1 s takes 31 steps and the fade 15, which makes 46 for both.
        int step = 0;
        int gone = -1;
        // Somebody who has only just come may still fade in, which must not hasten the end.
        data.FadeIn(10);
        data.DestroyObject(type, () => gone = step);
        // Later requests for other motions must not delay the end.
        data.ChangeAnimation("wait", LoopType.Normal);
        data.FadeIn(30);
        for (step = 1; step < 100; step++)
        {
            data.UpdateFade();
            data.Action();
        }
        Assert.Equal(expected, gone);

        // A figure that is already gone calls back at once, which sets gone to -1 without another
        // step.
        data.DestroyObject(type, () => gone = -1);
        Assert.Equal(-1, gone);
    }

    [Fact]
    public void Bones_turn_with_the_figure()
    {
        var data = new InGameObjectData();
        data.SetupObject(Figure(true), drawSize: 200);
        // At this size a bone's unit counts 0.02, so -50 becomes -1 and 20 becomes 0.4; turning
        // flips x only.
        Assert.Equal(new Vector2(-1f, 0.4f), data.FindBonePosition("shot"));
        data.LookAtRight(true);
        Assert.Equal(new Vector2(1f, 0.4f), data.FindBonePosition("shot"));
        Assert.Null(data.FindBonePosition("tail"));
    }
}
