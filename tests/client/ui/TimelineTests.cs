/*
 * Builds small timelines and animators from templates, starts them by hand and checks after some
 * frames what they did to their objects. The timelines have m_playOnEnable off, so a test can
 * prepare its clips first and count frames from its own Play. Where a clip gets its values from
 * code, a register component names its track and clip, and SetData hands the values over before
 * Play. The expected numbers take one frame of the host as one frame of the timeline.
 */
using kvo.engine.animators;
using kvo.engine.drawing;
using kvo.engine.numbers;
using kvo.engine.timelines;

namespace kvo.client.tests.ui;

public sealed class TimelineTests : UiTest
{
    /// <summary>
    /// Templates reach Hear by its name, as in :Listener.Hear(begun), so no C# code calls it and
    /// renaming it would break them. The component is found because UiTest also looks in the
    /// assembly of the tests.
    /// </summary>
    sealed class Listener : Component
    {
        public readonly List<string> Heard = [];

        void Hear(string text) => Heard.Add(text);
    }

    /// <summary>
    /// The first clip covers frames 2 to 6. The second track only stretches the timeline to 10
    /// frames; its keys match no entry and so call nothing.
    /// </summary>
    [Fact]
    public void A_clip_calls_its_events_at_its_beginning_and_when_the_timeline_stops()
    {
        var listener = Show<Listener>("""
            Box 100x100
              + Listener
              + cTimelineEventProxyRegister
                m_events
                  - m_key = open, m_event -> :Listener.Hear(begun)
                m_endEvents
                  - m_key = close, m_event -> :Listener.Hear(ended)
              + TimelinePlayer
                m_playOnEnable = no
                m_tracks
                  - ClipTrack
                    m_clips
                      - cTimelineEventRegister
                        m_start = 2
                        m_frames = 4
                        m_key = open
                        m_endKey = close
                        m_proxyRegister = :cTimelineEventProxyRegister
                  - ClipTrack
                    m_clips
                      - cTimelineEventRegister
                        m_frames = 10
                        m_key = nobody
                        m_endKey = nobody
                        m_proxyRegister = :cTimelineEventProxyRegister
            """);
        var player = listener.Get<TimelinePlayer>()!;
        player.Play();
        Frames(1);
        Assert.Empty(listener.Heard);
        Frames(2);
        Assert.Equal("begun", string.Join(" ", listener.Heard));
        player.Pause();
        Frames(5);
        player.Play();
        // Resuming inside the clip calls its first event again at once, before another frame has
        // run.
        Assert.Equal("begun begun", string.Join(" ", listener.Heard));
        Frames(5);
        Assert.True(player.IsPlaying);
        // Eight frames have run, so the clip is past its end at 6, but its end event waits until
        // the timeline stops after frame 10.
        Assert.Equal(2, listener.Heard.Count);
        Frames(4);
        Assert.Equal("begun begun ended", string.Join(" ", listener.Heard));
    }

    [Fact]
    public void The_scales_of_a_clip_can_be_set_by_code()
    {
        var setter = Show<cTimelineScalableComponentCtrlProxyRegister>("""
            Map 100x100
              + cScalableComponent
              + cTimelineScalableComponentCtrlProxyRegister
                m_timeline = :TimelinePlayer
                m_trackName = Zoom
                m_clipName = In
              + TimelinePlayer
                m_playOnEnable = no
                m_tracks
                  - ClipTrack
                    m_name = Zoom
                    m_target = .
                    m_clips
                      - cTimelineScalableComponentCtrlClip
                        m_name = In
                        m_frames = 10
            """);
        var map = setter.Get<cScalableComponent>()!;
        // The map takes only scales up to 2. Frame 3 of 10 gives 1 + 2 * 0.3 = 1.6; later values
        // such as 2.2 are refused, so it stays at 2 although the clip goes on to 3.
        map.OnPinchAction = static scale => scale <= 2f;
        setter.SetData(1f, 3f);
        setter.Get<TimelinePlayer>()!.Play();
        Frames(3);
        Assert.Equal(1.6f, map.NowScale, 3);
        Frames(10);
        Assert.Equal(2f, map.NowScale, 3);
    }

    [Fact]
    public void The_way_of_a_clip_can_be_set_by_code()
    {
        var setter = Show<cTimelineTransformTweenProxyRegister>("""
            Page 1280x720 at 0,0
              + cTimelineTransformTweenProxyRegister
                m_timeline = :TimelinePlayer
                m_trackName = Fly
                m_clipName = Home
              + TimelinePlayer
                m_playOnEnable = no
                m_tracks
                  - ClipTrack
                    m_name = Fly
                    m_target = Coin
                    m_clips
                      - cTimelineTransformTweenClip
                        m_name = Home
                        m_frames = 10
              Coin 10x10 at 0,0
              From 10x10 at 100,100
              To 10x10 at 500,300
            """);
        setter.SetData(setter.Object.Find("From")!.Place, setter.Object.Find("To")!.Place);
        setter.Get<TimelinePlayer>()!.Play();
        Frames(5);
        var place = PlaceOf(setter.Object.Find("Coin")!);
        // Halfway, the middle of the coin is at (105 + 505) / 2 = 305 and, from the top, at (105 +
        // 305) / 2 = 205. Screen pixels count y from the bottom, hence 720 - 205 = 515.
        Assert.Equal((305f, 515f), (MathF.Round(place.X), MathF.Round(place.Y)));
    }

    [Fact]
    public void Things_on_a_map_have_their_own_colours_again_after_a_fade()
    {
        var setter = Show<cTimelineMapViewFadeProxyRegister>("""
            Map 100x100
              + cTimelineMapViewFadeBase
              + cTimelineMapViewFadeProxyRegister
                m_timeline = :TimelinePlayer
                m_trackName = Map
                m_clipName = Fade
              + TimelinePlayer
                m_playOnEnable = no
                m_tracks
                  - ClipTrack
                    m_name = Map
                    m_target = .
                    m_clips
                      - cTimelineMapViewFadeClip
                        m_name = Fade
                        m_frames = 10
              Tree world 0,0,0
                + SpriteView
                  m_color = #8090FF
            """);
        var tree = setter.Object.GetBelow<SpriteView>()!;
        var own = tree.Color;
        setter.Get<cTimelineMapViewFadeBase>()!.m_fadeObjects.Add(tree);
        setter.SetData(Color.White.WithAlpha(0f), Color.White);
        var player = setter.Get<TimelinePlayer>()!;
        player.Play();
        Frames(5);
        Assert.InRange(tree.Color.A, 0.3f, 0.7f);

        // The player comes back to a map that was left while it faded in.
        player.Stop();
        // The tree is half transparent at this moment. If the second run took that for its own
        // colour, the fade would end there and not at the colour from the template.
        player.Play();
        Frames(12);
        Assert.Equal(own, tree.Color);
    }

    [Fact]
    public void The_events_of_an_animation_call_the_actions_with_their_keys()
    {
        var listener = Show<Listener>("""
            Box 100x100
              + Listener
              + AnimationEventFunction
                m_animationEvent
                  - m_eventKey = land, m_action -> :Listener.Hear(dust)
            """);
        // No entry has this key, so the call must pass without effect.
        listener.Get<AnimationEventFunction>()!.CallEvent("jump");
        listener.Get<AnimationEventFunction>()!.CallEvent("land");
        Assert.Equal("dust", string.Join(" ", listener.Heard));
    }

    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 4)]
    public void Waiting_for_an_animation_ends_with_it_or_when_another_one_begins(
        bool isCutShort, int frames)
    {
        var animator = Show<Animator>("""
            Cell 100x100
              + Animator
                m_states
                  - m_name = Open
                    m_tracks
                      - ValueTrack
                        m_target = .
                        m_value = Alpha
                        m_keys = 0:0, 10:1
                  - m_name = Closed
              + FadeGroup
            """);
        animator.Play("Open");
        var waiting = animator.StartRoutine(Wait())!;
        int waited = 0;
        // The limit of 50 turns a wait that never ends into a failed assertion instead of a
        // hanging test.
        while (waiting.IsRunning && waited < 50)
        {
            // Three frames have passed, and the wait notices the new state in the fourth, long
            // before the 10 frames of Open are over.
            if (isCutShort && waited == 3) animator.Play("Closed");
            Host.Frame();
            waited++;
        }
        Assert.InRange(waited, frames, frames + 1);

        System.Collections.IEnumerator Wait() { yield return new WaitForAnimation(animator, 0); }
    }
}
