/*
 * Checks the component that shows a skeleton: where its bones are, which events its motions
 * report, how attachments change and when it is drawn. Show() puts a figure with two motions into
 * the scene, SetMotion() chooses one and returns its entry, and Advance() moves the time on and
 * raises Happened and Completed on the way. Several tests let a handler interfere during that
 * call, by rewinding the entry or destroying the figure.
 */
using kvo.engine.skeleton;

namespace kvo.engine.tests.skeleton;

public sealed class SkeletonViewTests : GameTest
{
    /// <summary>
    /// The chain lies flat at rest, with the hand at 150 px. "attack" turns the arm and has three
    /// events, the last one exactly at its end; "wait" has no keys at all.
    /// </summary>
    static SkeletonData Figure() => new()
    {
        bones = [new() { name = "root" }, new() { name = "arm", parent = 0, x = 100f },
            new() { name = "hand", parent = 1, x = 50f }],
        slots = [new() { name = "tail", bone = 1, attachment = "short" }],
        skins = [new() { name = "Skin_0", attachments = [new() { name = "short" }, new() { name = "long" }] }],
        motions =
        [
            new() { name = "wait", length = 1f },
            new()
            {
                name = "attack", length = 1f,
                bones =
                    [new() { bone = 1, value = BoneValue.Angle,
                    keys = [new() { time = 0f, value = 0f }, new() { time = 1f, value = 90f }] }],
                events = [new() { time = 0.2f, name = "START" }, new() { time = 0.8f, name = "END" },
                    new() { time = 1f, name = "LAST" }],
            },
        ],
    };

    SkeletonView Show()
    {
        var view = new SceneObject("figure").Add<SkeletonView>();
        view.Data = Figure();
        return view;
    }

    [Fact]
    public void Bones_follow_the_scale_of_a_mirrored_figure()
    {
        var view = Show();
        view.Place.LocalPosition = new Vector3(2, 1, 0);
        view.Place.LocalScale = new Vector3(-2, 2, 1);
        // The time can be set directly on the entry; the pose follows with the next Advance().
        view.SetMotion("attack", isLoop: false).Time = 1f;
        view.Advance(0f);

        // The arm points upwards: 100 px from the root, then 50 px up, doubled and mirrored.
        Assert.Equal(2f - 2f, view.BonePosition("hand").X, 4);
        Assert.Equal(1f + 1f, view.BonePosition("hand").Y, 4);
        Assert.Throws<ArgumentException>(() => view.SetMotion("dance", false));
    }

    [Fact]
    public void Events_and_ends_of_a_motion_come_once_in_order_for_each_round()
    {
        var heard = new List<string>();
        var view = Show();
        view.Happened += (_, happening) => heard.Add(happening.name);
        view.Completed += _ => heard.Add("done");
        view.SetMotion("attack", isLoop: true);
        // An event exactly at the reached time is reported now and not again in the next step.
        // That step goes from 0.8 to 1.9 and so passes the end, where LAST comes before "done",
        // and then 0.2 and 0.8 of the second round.
        view.Advance(0.8f);
        view.Advance(1.1f);
        Assert.Equal(["START", "END", "LAST", "done", "START", "END"], heard);

        heard.Clear();
        view.SetMotion("attack", isLoop: false);
        // Far beyond the end, a motion without a loop still reports everything once; the second
        // call adds nothing.
        view.Advance(5f);
        view.Advance(5f);
        Assert.Equal(["START", "END", "LAST", "done"], heard);
    }

    [Fact]
    public void A_handler_may_rewind_the_motion()
    {
        int rounds = 0;
        var view = Show();
        view.Happened += (entry, happening) =>
        {
            if (happening.name != "END") return;
            rounds++;
            // Each rewind leaves 0.6 s until the next END. They come at 0.8, 1.4, 2.0 and 2.6 s,
            // and a fifth would need 3.2 s, but only 3 s are played.
            entry.Time = 0.2f;
        };
        view.SetMotion("attack", isLoop: false);
        Frames(30 * 3);
        Assert.Equal(4, rounds);
        Assert.InRange(view.Current!.Time, 0.2f, 0.8f);
    }

    [Fact]
    public void A_figure_that_a_handler_has_destroyed_reports_no_more_events()
    {
        var heard = new List<string>();
        var view = Show();
        view.Happened += (_, happening) =>
        {
            heard.Add(happening.name);
            view.Object.Destroy();
        };
        view.Completed += _ => heard.Add("done");
        view.SetMotion("attack", isLoop: true);
        // Five rounds would fit into this step. The first event destroys the figure, so the rest
        // of the step must fall silent, "done" included.
        view.Advance(5f);
        Assert.Equal(["START"], heard);
    }

    [Fact]
    public void A_moving_figure_and_the_search_for_its_bones_allocate_nothing()
    {
        var view = Show();
        view.ClockKind = AnimationClock.Step;
        view.SetMotion("attack", isLoop: true);
        Host.Drawing.IsWatched = true;
        var sum = Vector2.Zero;
        // Called directly and not through a delegate, so its captured variables need no object on
        // the heap that would spoil the count.
        void Play()
        {
            for (int i = 0; i < 50; i++)
            {
                Host.Frame();
                sum += view.BonePosition("hand");
            }
        }
        // The first run pays for what is made only once, such as compiled code and buffers that
        // grow; only the second is measured.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.NotEqual(Vector2.Zero, sum);
    }

    [Fact]
    public void Attachments_and_skins_that_a_figure_lacks_are_refused()
    {
        // A refusal is a return value of false, not an exception as for an unknown motion.
        var skeleton = Show().Skeleton!;
        Assert.True(skeleton.SetAttachment("tail", "long"));
        Assert.False(skeleton.SetAttachment("tail", "curly"));
        Assert.False(skeleton.SetAttachment("horn", "long"));
        Assert.False(skeleton.SetSkin("Skin_7"));
    }

    [Fact]
    public void Motions_change_a_slot_again_after_it_was_released()
    {
        var view = Show();
        view.Skeleton!.SetAttachment("tail", "long");
        view.SetMotion("attack", isLoop: false);
        view.Advance(0.5f);
        // What was set by hand outlasts the motion until the slot is released. "attack" has
        // nothing to say about the slot, so the next Advance() then brings back the attachment
        // from the data.
        Assert.Equal("long", view.Skeleton.Slots[0].Attachment!.name);

        view.Skeleton.ReleaseSlot("tail");
        view.Advance(0.1f);
        Assert.Equal("short", view.Skeleton.Slots[0].Attachment!.name);
    }

    [Fact]
    public void A_figure_that_blends_its_motions_can_be_replaced_by_a_larger_one()
    {
        var view = Show();
        // With 0.2 s of mixing, the 0.1 s in ChangeMotions() stop in the middle of a blend, so the
        // data is exchanged while two motions are in use.
        view.MixSeconds = 0.2f;
        ChangeMotions();

        var larger = Figure();
        // A fourth bone: whatever the view keeps for each bone must grow with the new data. The
        // finger ends at (100 + 50 + 10) / 100 = 1.6.
        larger.bones.Add(new() { name = "finger", parent = 2, x = 10f });
        view.Data = larger;
        ChangeMotions();
        Assert.Equal(1.6f, view.BonePosition("finger").X, 4);

        void ChangeMotions()
        {
            view.SetMotion("attack", isLoop: false);
            view.SetMotion("wait", isLoop: true);
            view.Advance(0.1f);
        }
    }

    [Fact]
    public void A_figure_waits_until_all_its_parts_can_be_seen()
    {
        Texture[] parts = [new("face", 1, 1, new byte[4]), new("hair", 1, 1, new byte[4])];
        var data = Figure();
        data.slots = [new() { name = "face", attachment = "face" }, new() { name = "hair", attachment = "hair" }];
        data.skins = [new() { name = "Skin_0", attachments =
            [new() { name = "face", picture = "face" }, new() { slot = 1, name = "hair", picture = "hair" }] }];
        // Finds the texture by picture name; Single() throws if a picture has no texture or more
        // than one.
        data.Resolve(name => new Sprite(name, parts.Single(part => part.Name == name), 0, 0, 1, 1));
        var view = new SceneObject("figure").Add<SkeletonView>();
        view.Data = data;
        view.Advance(0f);

        Assert.Equal([0u, 0u], Colours(view));
        // One part is ready now, but it must stay invisible as long as the other is missing, or a
        // face without hair would be seen.
        parts[0].Device = new();
        Assert.Equal([0u, 0u], Colours(view));
        parts[1].Device = new();
        Assert.Equal([uint.MaxValue, uint.MaxValue], Colours(view));
    }

    /// <summary>
    /// Draws the view into a fresh list and returns one colour for each part, taken from the first
    /// of its four corners. 0 is fully transparent, uint.MaxValue opaque white.
    /// </summary>
    static uint[] Colours(SkeletonView view)
    {
        var list = new DrawList { HasLateTextures = true };
        view.Draw(list);
        return [.. list.Vertices.ToArray().Chunk(4).Select(static corners => corners[0].Color)];
    }
}
