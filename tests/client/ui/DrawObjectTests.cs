/*
 * Tests the wrappers that give sprites, particles, skeletons and timelines one way to play, pause
 * and report their end. Callbacks write words into m_heard, and Heard returns and clears them, so
 * each check sees only what happened since the last one. A step lasts 1/30 second, which turns the
 * lengths of the motions into frames: run takes 15 and wait 30.
 */
using kvo.engine.drawing;
using kvo.engine.particles;
using kvo.engine.skeleton;
using kvo.engine.timelines;

namespace kvo.client.tests.ui;

public sealed class DrawObjectTests : UiTest
{
    readonly List<string> m_heard = [];

    Action Hear(string what) => () => m_heard.Add(what);

    string Heard()
    {
        var text = string.Join(" ", m_heard);
        m_heard.Clear();
        return text;
    }

    /// <summary>
    /// The motions cast and lead carry events, which the tests for the repeated middle part and for
    /// following rely on.
    /// </summary>
    static SkeletonDrawObject Figure()
    {
        var figure = new SceneObject("Figure");
        _ = new SceneObject("0", figure);
        figure.Add<SkeletonView>().Data = new SkeletonData
        {
            bones = [new() { name = "root" }],
            motions =
            [
                new() { name = "wait", length = 1f },
                new() { name = "run", length = 0.5f },
                new()
                {
                    name = "cast", length = 3f,
                    events = [new() { time = 0.5f, name = "LOOP_START" }, new() { time = 1.5f, name = "LOOP_END" }],
                },
                new()
                {
                    name = "lead", length = 1f,
                    events = [new() { time = 0.1f, name = "PlayMotion", number = 1, text = "run" }],
                },
            ],
        };
        return SkeletonDrawObject.Create(figure)!;
    }

    [Fact]
    public void The_first_renderer_of_an_object_decides_on_its_wrapper()
    {
        // The sprite wins although the particles were added first, so the order of adding does not
        // matter. A timeline is also found in a child, but a sprite there is not and leaves the
        // general wrapper.
        Assert.IsType<SpriteDrawObject>(Made(static made =>
        {
            made.Add<Particles>();
            made.Add<SpriteView>();
        }));
        Assert.IsType<ParticleDrawObject>(Made(static made => made.Add<Particles>()));
        Assert.IsType<SkeletonDrawObject>(Made(static made => made.Add<SkeletonView>()));
        Assert.IsType<ImageDrawObject>(Made(static made => made.Add<kvo.engine.ui.ImageView>()));
        Assert.IsType<TimelineDrawObject>(Made(static made => new SceneObject("Child", made).Add<TimelinePlayer>()));
        Assert.IsType<GeneralDrawObject>(Made(static made => new SceneObject("Child", made).Add<SpriteView>()));

        static GeneralDrawObject Made(Action<SceneObject> fill)
        {
            var made = new SceneObject("Thing");
            fill(made);
            return GeneralDrawObject.CreateGeneral(made);
        }
    }

    [Fact]
    public void A_callback_for_the_end_of_a_motion_is_called_even_if_nothing_plays()
    {
        var figure = Figure();
        // With nothing playing there is no end to wait for, so the call comes at once.
        figure.AddAnimationEndCall(Hear("nothing plays"));
        Assert.Equal("nothing plays", Heard());
        figure.ChangeAnimation("wait", loop: true);
        figure.AddAnimationEndCall(Hear("dropped"));
        // Starting another motion discards the callbacks of the one before: "dropped" is never
        // heard.
        figure.ChangeAnimation("run", loop: true);
        // This callback starts a motion and adds a callback while the list is being worked
        // through. "too" must still be called for the old motion, and "waited" must wait for the
        // end of the new one.
        figure.AddAnimationEndCall(() =>
        {
            m_heard.Add("ran");
            figure.ChangeAnimation("wait", loop: false);
            figure.AddAnimationEndCall(Hear("waited"));
        });
        figure.AddAnimationEndCall(Hear("too"));
        Frames(17);
        Assert.Equal("ran too", Heard());
        Frames(32);
        Assert.Equal("waited", Heard());

        figure.ChangeAnimation("wait", loop: true);
        figure.AddAnimationEndCall(Hear("no such motion"));
        // An unknown motion never ends, so the waiting callback is called now and not discarded.
        // Otherwise whoever waits for it would hang.
        figure.ChangeAnimation("dance", loop: true);
        Assert.Equal("no such motion", Heard());
    }

    [Fact]
    public void A_motion_can_repeat_its_middle_part()
    {
        var figure = Figure();
        figure.ChangeAnimation("cast", InGameObjectData.LoopType.Midway, instant: true);
        figure.AddAnimationEndCall(Hear("end"));
        // Ten seconds are far more than the motion's three. The time must still lie between
        // LOOP_START at 0.5 and LOOP_END at 1.5, with a small margin, and no end may be reported.
        Frames(300);
        Assert.InRange(figure.GetSkeletonAnimation()!.Current!.Time, 0.49f, 1.51f);
        Assert.Equal("", Heard());
    }

    /// <summary>
    /// Counts steps, of which one frame can hold several.
    /// </summary>
    sealed class StepCounter : Component
    {
        public int Steps;

        protected override void OnStep() => Steps++;
    }

    [Fact]
    public void The_end_of_a_motion_is_reported_in_its_own_step()
    {
        var figure = Figure();
        var counter = figure.Object.Add<StepCounter>();
        // At double speed a frame has two steps. The motion's 15 steps end in the middle of the
        // eighth frame, so a report made only at the end of a frame would give 16.
        Clock.Scale = 2f;
        Host.Frame();
        counter.Steps = 0;
        figure.ChangeAnimation("run", loop: false);
        figure.AddAnimationEndCall(() => m_heard.Add($"{counter.Steps}"));
        Frames(10);
        Assert.Equal("15", Heard());
    }

    [Fact]
    public void A_figure_keeps_its_speed_when_its_motion_changes()
    {
        var figure = Figure();
        // The speed is set before any motion plays, and must be carried over to the one started
        // next.
        figure.ChangeTimeScale(2f);
        figure.ChangeAnimation("wait", loop: true);
        Assert.Equal(2f, figure.GetSkeletonAnimation()!.Speed);
        figure.PauseAnim();
        Frames(5);
        Assert.Equal(0f, figure.GetSkeletonAnimation()!.Current!.Time);

        var shadow = figure.GetSeparateObject("shadow")!;
        // The shadow no longer hangs below the figure, so it cannot inherit the mirroring.
        // LookAtRight has to turn it separately.
        shadow.SetParent(null);
        figure.LookAtRight(true);
        Assert.Equal(-1f, shadow.Place.LocalScale.X);
    }

    [Fact]
    public void A_figure_can_follow_the_motions_of_another_one()
    {
        var leader = Figure();
        var follower = Figure();
        leader.Object.Add<TrackingSkeletonMotion>().Target = follower;
        // Gives the new component a frame before the leader's motion begins.
        Host.Frame();
        leader.ChangeAnimation("lead", loop: false);
        // The event lies at 0.1 seconds, or three steps. Its text names the motion for the
        // follower, which is to be repeated.
        Frames(5);
        Assert.Equal(("run", true), (follower.GetSkeletonAnimation()!.Current!.Name,
            follower.GetSkeletonAnimation()!.Current!.IsLoop));
    }

    /// <summary>
    /// Both slots show the same picture and differ only in name. The one that starts with
    /// MaskPixelate_ gets the material with size 6, and the other is drawn without a material,
    /// which splits them into two batches.
    /// </summary>
    [Fact]
    public void Only_the_marked_parts_of_a_figure_are_pixelated()
    {
        var data = new SkeletonData
        {
            bones = [new() { name = "root" }],
            slots = [new() { name = "body", attachment = "a" }, new() { name = "MaskPixelate_face", attachment = "a" }],
            skins = [new() { attachments = [new() { name = "a", slot = 0 }, new() { name = "a", slot = 1 }] }],
        };
        data.Resolve(static _ => new Sprite("a", new Texture("a", 10, 10), 0, 0, 10, 10));
        var figure = new SceneObject("Figure").Add<SkeletonView>();
        figure.Data = data;
        var hidden = figure.Object.Add<SkeletonPixelate>();
        hidden.PixelateMaterial = new Material(Look.Pixelated);
        Host.Frame();
        hidden.SetPixelateScale(6f);

        var list = new DrawList();
        figure.Draw(list);
        Assert.Equal([null, 6f], list.Batches.ToArray().Select(static batch => batch.Material?.PixelSize));
    }

    /// <summary>
    /// The timeline has 60 frames, or two seconds, and is told to wait at one second. It gets there
    /// although the clock stands still, because of IgnoreTimeScale, and waiting does not count as
    /// the end. After the second Play it needs 30 more frames: 25 are too few, 35 enough.
    /// AutoDestroy then removes the object.
    /// </summary>
    [Fact]
    public void A_timeline_can_pause_and_is_removed_after_its_end()
    {
        var effect = Show<TimelinePlayer>("""
            Effect 10x10
              + TimelinePlayer
                m_frames = 60
                m_playOnEnable = no
            """);
        var drawn = TimelineDrawObject.Create(effect.Object)!;
        drawn.AddMode(TimelineDrawObject.Mode.AutoDestroy | TimelineDrawObject.Mode.IgnoreTimeScale);
        drawn.SetWaitHalfwayTiming(1f);
        drawn.AddAnimationEndCall(Hear("end"));
        drawn.SetFixedUpdateFlag(false);
        drawn.Play();
        Clock.Scale = 0f;
        Frames(100);
        Assert.Equal((1f, false, ""), (effect.Time, drawn.IsPlaying, Heard()));
        drawn.Play();
        Frames(25);
        Assert.True(drawn.IsPlaying);
        Frames(10);
        Assert.Equal((false, "end"), (effect.IsAlive, Heard()));
    }

    [Fact]
    public void Particles_end_with_the_last_one_but_not_while_they_are_paused()
    {
        var particles = Show<Particles>("""
            Spray 10x10
              + Particles
                m_isLoop = no
            """);
        var drawn = ParticleDrawObject.Create(particles.Object)!;
        drawn.AddAnimationEndCall(Hear("end"));
        Frames(2);
        drawn.PauseAnim();
        // As many frames as are enough for the end after resuming, so the silence here comes from
        // the pause.
        Frames(200);
        Assert.Equal("", Heard());
        drawn.ResumeAnim();
        Frames(200);
        Assert.Equal(("end", false), (Heard(), particles.IsAlive));
    }

    /// <summary>
    /// The size is first cut to 45 and then divided by 30: 60 gives 1.5 and 15 gives 0.5. A scale
    /// above 1 needs expands and one below 1 needs shrinks; otherwise it stays 1.
    /// </summary>
    [Theory]
    [InlineData(60f, true, true, 1.5f)]
    [InlineData(60f, true, false, 1f)]
    [InlineData(15f, true, true, 0.5f)]
    [InlineData(15f, false, true, 1f)]
    public void Each_screen_can_limit_the_size_of_large_units(float size, bool shrinks, bool expands, float scale) =>
        Assert.Equal(scale, new UnitDrawSizeOption(45f, shrinks, expands, 30f).GetScale(size));
}
