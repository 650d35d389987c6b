/*
 * Checks that SkeletonPose, which calculates a bone's position from the data alone, agrees with
 * numbers worked out by hand and with a SkeletonView that plays the same motion. Both tests use
 * Figure(), whose bones are chained by parent index and whose motion changes an angle, an offset
 * and a scale, so that an error in one bone is passed on to those below it.
 */
using kvo.engine.skeleton;

namespace kvo.engine.tests.skeleton;

public sealed class SkeletonPoseTests : GameTest
{
    static SkeletonData Figure() => new()
    {
        bones =
        [
            new() { name = "root", y = 10f },
            new() { name = "arm", parent = 0, x = 100f, scaleX = 2f },
            new() { name = "hand", parent = 1, x = 50f },
            new() { name = "leg", parent = 0, x = -7f, angle = 30f },
        ],
        skins = [new()],
        motions =
        [
            new()
            {
                name = "wave", length = 1f,
                bones =
                [
                    new() { bone = 1, value = BoneValue.Angle,
                        keys = [new() { time = 0f, value = 0f }, new() { time = 1f, value = 90f }] },
                    new() { bone = 2, value = BoneValue.X,
                        keys = [new() { time = 0.5f, value = 5f }, new() { time = 1f, value = 10f }] },
                    new() { bone = 3, value = BoneValue.ScaleY, keys = [new() { time = 0f, value = 3f }] },
                ],
            },
        ],
    };

    [Fact]
    public void The_place_of_a_bone_is_known_without_showing_the_figure()
    {
        var figure = Figure();
        // Without a motion the resting pose counts: 100 + 2 x 50 = 200, as the arm's scale
        // stretches the way to the hand.
        Assert.Equal(new Vector2(200f, 10f), SkeletonPose.BonePosition(figure, null, 0f, figure.FindBone("hand")));

        // The arm points upwards and is twice as long: 60 px become 120.
        var raised = SkeletonPose.BonePosition(figure, figure.motions[0], 1f, figure.FindBone("hand"));
        Assert.Equal(100f, raised.X, 3);
        Assert.Equal(130f, raised.Y, 3);
    }

    [Fact]
    public void A_calculated_bone_is_at_the_same_place_as_in_the_shown_figure()
    {
        var view = new SceneObject("figure").Add<SkeletonView>();
        view.Data = Figure();
        var entry = view.SetMotion("wave", isLoop: false);
        // Steps of an eighth are exact in binary, so the loop really reaches 1, the last key.
        for (float time = 0f; time <= 1f; time += 0.125f)
        {
            entry.Time = time;
            // Advancing by nothing applies the pose for the time just set without moving on.
            view.Advance(0f);
            for (int bone = 0; bone < view.Data.bones.Count; bone++)
            {
                // The view measures in units of 100 px, the calculation in pixels.
                var shown = view.BonePosition(view.Data.bones[bone].name) * 100f;
                Assert.True(
                    Vector2.Distance(shown, SkeletonPose.BonePosition(view.Data, entry.Motion, time, bone)) < 0.001f);
            }
        }
    }
}
