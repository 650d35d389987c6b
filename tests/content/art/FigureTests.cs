/*
 * Checks the skeletons built from the drawn figures against the still drawings and against what
 * battles read from them: motions, events, bones and pictures. Each test builds its skeletons anew
 * from the shared art library with FigureSkeleton, EnemySkeleton or StandingSkeleton. Check holds
 * the two demands common to them: the motions asked for exist, and the pictures of the skin are
 * supplied. The loops run over the whole library, so a new unit or enemy is tested without a
 * change here.
 */
using kvo.battle;
using kvo.content.art.figures;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.skeleton;

namespace kvo.content.tests.art;

public sealed class FigureTests
{
    /// <summary>The still figure is the original design. In the engine it has to have the same poses.</summary>
    [Theory]
    [InlineData("haru", "attack", 9)]
    [InlineData("yoru", "attack", 6)]
    [InlineData("iwao", "walk", 12)]
    [InlineData("ume", "damage", 2)]
    public void The_motions_of_a_figure_contain_the_poses_of_its_pictures(string unit, string clipName, int frame)
    {
        using var host = new GameHost();
        var recipe = TestLook.Art.Recipes.First(recipe => recipe.Name == unit);
        var figure = new Figure(TestLook.Art, recipe);
        var view = new SceneObject(unit).Add<SkeletonView>();
        view.Data = FigureSkeleton.Build(TestLook.Art, recipe).Skeleton;
        // Moves are keyed in frames, thirty to the second: frame 9 is 0.3 seconds.
        view.SetMotion(clipName, false).Time = frame / 30f;
        // Advancing by zero brings the bones to the time just set without moving past it.
        view.Advance(0f);

        var clip = TestLook.Art.Moves.ClipsOf(recipe["job"]!).First(clip => clip.Name == clipName);
        // First throws when no key stands at exactly this frame, so the test data has to name key
        // frames, not frames between them.
        var pose = figure.Adapt(clip.Keys.First(key => key.Frame == frame).Pose, clip.Hold);
        foreach (var joint in TestLook.Art.Moves.Joints)
        {
            var expected = figure.Place(joint, pose).MapPoint(0f, 0f);
            // One unit of the scene is 100 pixels of the drawing.
            var shown = view.BonePosition(joint.Name) * 100f;
            Assert.Equal(expected.X, shown.X, 0.1f);
            // The drawing counts y downwards and the scene upwards, so the sign changes.
            Assert.Equal(-expected.Y, shown.Y, 0.1f);
        }
    }

    [Fact]
    public void Every_unit_has_all_its_parts_and_the_motions_that_the_battle_asks_for()
    {
        string[] asked = ["wait", "walk", "attack", "dead", "slump", "slump_stone", "appear", "revival", "win"];
        foreach (var recipe in TestLook.Art.Recipes)
        {
            var figure = FigureSkeleton.Build(TestLook.Art, recipe);
            Check(figure, asked);
            var skeleton = figure.Skeleton;
            // The event's name is only compared by its beginning, as more may follow
            // "ATTACK_HIT_".
            var hit = skeleton.FindMotion("attack")!.events.Find(
                happening => happening.name.StartsWith("ATTACK_HIT_", StringComparison.Ordinal))!;
            // The blow of every unit falls on frame 9, that is from 0.3 seconds to just before
            // 0.333, since the cast cuts off the rest.
            Assert.Equal(9, (int)(hit.time * 30f));
            // The event's text names a bone of the same skeleton; FindBone gives a negative index
            // for an unknown name.
            Assert.True(skeleton.FindBone(hit.text) >= 0);
        }
    }

    [Fact]
    public void Every_enemy_and_every_standing_picture_has_its_pictures_and_motions()
    {
        string[] asked = ["wait", "walk", "attack", "dead", "fallen", "slump", "sp_wait", "sp_attack"];
        string[] moods = ["Emt1_Nor", "Emt2_Joy", "Emt3_Sur", "Emt4_Sad", "Emt5_Slp"];
        foreach (var plan in TestLook.Art.Poses.Enemies.Values)
        {
            Check(EnemySkeleton.Build(TestLook.Art, plan), asked);
            Check(StandingSkeleton.Build(TestLook.Art, plan), moods);
        }
        // Units need standing pictures with the same moods as the enemies, but none of the enemy
        // motions above.
        foreach (var recipe in TestLook.Art.Recipes) Check(StandingSkeleton.Build(TestLook.Art, recipe), moods);
    }

    [Theory]
    [InlineData("attack", InGameObjectEvent.EventType.ATTACK_HIT)]
    [InlineData("sp_attack", InGameObjectEvent.EventType.SP_ACTION)]
    public void Every_enemy_names_the_bone_from_which_it_shoots(string motion, InGameObjectEvent.EventType type)
    {
        foreach (var plan in TestLook.Art.Poses.Enemies.Values)
        {
            var skeleton = EnemySkeleton.Build(TestLook.Art, plan).Skeleton;
            // The battle's own event names are used here, so a renamed event makes this test fail
            // rather than leaving enemies that never shoot.
            var shot = skeleton.FindMotion(motion)!.events.Find(happening =>
                happening.name.StartsWith(InGameObjectEvent.GetEventName(type), StringComparison.Ordinal));
            Assert.True(shot != null && skeleton.FindBone(shot.text) >= 0, $"{plan.Name} lacks it.");
        }
    }

    [Fact]
    public void Bosses_keep_moving_until_they_begin_their_special_action()
    {
        const int Steps = 75;
        foreach (var plan in TestLook.Art.Poses.Enemies.Values)
        {
            var clock = new InGameObjectEvent(EnemySkeleton.Build(TestLook.Art, plan).Skeleton);
            // The callback does nothing, because only the clock's time matters here.
            clock.AddKeyframeAction("sp_wait", InGameObjectEvent.EventType.SP_ACTION, _ => { });
            clock.ChangeAnimationState("sp_wait", InGameObjectData.LoopType.Midway);
            for (int step = 0; step < Steps; step++)
            {
                float before = clock.TrackTime;
                clock.Action();
                // Only equality counts as standing still. A jump back to an earlier time in a loop
                // is movement too.
                Assert.True(clock.TrackTime != before, $"{plan.Name} stands still from step {step}.");
            }
        }
    }

    [Fact]
    public void The_bones_of_enemies_that_battles_read_stand_on_whole_pixels()
    {
        foreach (var plan in TestLook.Art.Poses.Enemies.Values)
        {
            var skeleton = EnemySkeleton.Build(TestLook.Art, plan).Skeleton;
            // These bones have to exist as well: the negative index of a missing one makes the
            // access throw.
            foreach (string name in (string[])["shot", "EF_target", "Body", "Waist", "Token_E_Float"])
                Assert.True(skeleton.bones[skeleton.FindBone(name)] is var bone
                    && float.IsInteger(bone.x) && float.IsInteger(bone.y), $"{plan.Name}, {name}");
        }
    }

    /// <summary>
    /// Used for units, enemies and standing pictures alike. The skin may use only pictures that the
    /// figure brings along, while pictures left unused by the skin are no error.
    /// </summary>
    static void Check(MovingFigure figure, string[] asked)
    {
        Assert.DoesNotContain(asked, motion => figure.Skeleton.FindMotion(motion) == null);
        // Only the first skin is looked at.
        Assert.Empty(figure.Skeleton.skins[0].attachments.Select(attachment => attachment.picture)
            .Except(figure.Pictures.Select(picture => picture.Name)));
    }
}
