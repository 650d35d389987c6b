/*
 * Checks how TimelinePlayer moves values, sends signals, plays clips and ends. Most tests build a
 * box with Make, whose X goes from 0 to 100 within 10 frames, and let a Listener on the same
 * object write down the signals. Frames(n) runs n steps of a thirtieth of a second, the same unit
 * in which keys are written, so step 5 is key position 5. Host.Frame(n) is a single step as long
 * as n of them. Players start by themselves unless m_playOnEnable is off.
 */
using kvo.engine.numbers;
using kvo.engine.templates;
using kvo.engine.timelines;
using kvo.engine.ui;

namespace kvo.engine.tests.timelines;

public sealed class TimelinePlayerTests : GameTest
{
    sealed class Listener : Component
    {
        public readonly List<string> Heard = [];
        public TimelinePlayer Player = null!;

        void Hear(string text) => Heard.Add(text);

        /// <summary>
        /// Pausing from inside a signal tests that the player stops sending at once, even if later
        /// signals fall into the same frame.
        /// </summary>
        void HearAndPause(string text)
        {
            Heard.Add(text);
            Player.Pause();
        }

        void HearAndStop() => Player.Stop();
    }

    (TimelinePlayer Player, Listener Listener) Make(string settings, string signals)
    {
        // The signals are inserted at the start of a line, so their text has to bring the
        // indentation that places it below m_signals.
        var template = TemplateReader.Read("timeline", $"""
            Box 100x100 at 590,310
              + Listener
              + TimelinePlayer
                {settings}
                m_tracks
                  - ValueTrack
                    m_target = .
                    m_value = X
                    m_keys = 0:0, 10:100
                  - SignalTrack
                    m_signals
            {signals}
            """, new ComponentTypes(typeof(Listener).Assembly), new NoAssets());
        var player = template.Copy().Get<TimelinePlayer>()!;
        var listener = player.Get<Listener>()!;
        // The listener belongs to the copy and needs the player of that copy, which is known only
        // now.
        listener.Player = player;
        return (player, listener);
    }

    /// <summary>
    /// Two signals share frame 2 to test their order, and the second one pauses. The last lies on
    /// the final key, where a player could miss it or send it twice.
    /// </summary>
    const string ThreeSignals = """
                      - m_frame = 2
                        m_call -> :Listener.Hear(a)
                      - m_frame = 2
                        m_call -> :Listener.HearAndPause(b)
                      - m_frame = 10
                        m_call -> :Listener.Hear(end)
            """;

    [Fact]
    public void A_timeline_moves_its_target_and_reports_its_end_once()
    {
        var (player, _) = Make("m_end = Stop", "");
        int ends = 0;
        player.Stopped += _ => ends++;
        Frames(5);
        Assert.Equal(50f, player.Place.AnchoredPosition.X, 3);
        Frames(5);
        Assert.Equal((1, false, 100f), (ends, player.IsPlaying, player.Place.AnchoredPosition.X));
        // The time runs past the length when the player stops, so a new Play has to begin at the
        // start again.
        Assert.True(player.Time > player.Length);
        player.Play();
        // Play sets the first values at once; no frame has run since.
        Assert.Equal(0f, player.Place.AnchoredPosition.X);
    }

    [Fact]
    public void An_object_appears_when_its_key_is_reached_and_not_halfway()
    {
        var cover = TemplateReader.Read("cover", """
            Cover
              + TimelinePlayer
                m_tracks
                  - ValueTrack
                    m_target = Figure
                    m_value = Active
                    m_keys = 0:0, 10:1
              Figure
            """, new ComponentTypes(typeof(Listener).Assembly), new NoAssets()).Copy();
        // After 9 frames the value between the keys would be 0.9. The object must still be off,
        // because the key 10 has not been reached.
        Frames(9);
        Assert.False(cover.Find("Figure")!.IsActive);
        Frames(1);
        Assert.True(cover.Find("Figure")!.IsActive);
    }

    /// <summary>As seconds, 63 frames are rounded down.</summary>
    [Theory, InlineData(60), InlineData(63)]
    public void The_last_key_counts_when_a_timeline_is_finished(int frames)
    {
        // The length is turned into seconds and back, and 63 frames can come out just below 63. If
        // Finish only took the values at that time, the figure would stay visible and X, which
        // holds its 0 up to the last key, would not become 5.
        var cover = TemplateReader.Read("cover", $"""
            Cover
              + TimelinePlayer
                m_tracks
                  - ValueTrack
                    m_target = Figure
                    m_value = Active
                    m_keys = 0:1, {frames}:0
                  - ValueTrack
                    m_target = .
                    m_value = X
                    m_keys = 0:0 Hold, {frames}:5
              Figure
            """, new ComponentTypes(typeof(Listener).Assembly), new NoAssets()).Copy();
        cover.Get<TimelinePlayer>()!.Finish();
        Assert.False(cover.Find("Figure")!.IsActive);
        Assert.Equal(5f, cover.Place.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(1f)]
    [InlineData(100f)]
    public void The_signals_of_a_timeline_come_once_in_order_and_one_can_pause_it(float speed)
    {
        var (player, listener) = Make("m_speed = " + speed, ThreeSignals);
        Frames(12);
        // At speed 100 the first frame already passes the key 10. The pause at "b" must still hold
        // back "end".
        Assert.Equal(["a", "b"], listener.Heard);
        // After a pause Play goes on from where it was, so "a" and "b" are not sent again.
        player.Play();
        Frames(12);
        Assert.Equal(["a", "b", "end"], listener.Heard);
    }

    [Fact]
    public void Finishing_a_timeline_sends_all_remaining_signals()
    {
        var (player, listener) = Make("m_playOnEnable = no", ThreeSignals);
        player.Finish();
        // The listener calls Pause at "b", but Finish goes on to the end all the same.
        Assert.Equal(["a", "b", "end"], listener.Heard);
        Assert.Equal((false, 100f), (player.IsPlaying, player.Place.AnchoredPosition.X));
    }

    [Fact]
    public void An_empty_timeline_ends_at_once_and_one_that_holds_never_ends()
    {
        int ends = 0;
        var empty = new SceneObject("empty").Add<TimelinePlayer>();
        empty.Stopped += _ => ends++;
        // With nothing to play, Stopped is raised within Play, before a frame has run.
        empty.Play();
        Assert.Equal(1, ends);

        var (held, _) = Make("m_end = Hold", "");
        Frames(30);
        // A player that holds still counts as playing and its time goes on, 30 frames here for a
        // length of 10.
        Assert.True(held.IsPlaying);
        Assert.True(held.Time > held.Length);
    }

    [Fact]
    public void Only_unscaled_timelines_run_while_the_game_stands_still()
    {
        var (paused, _) = Make("", "");
        var (menu, _) = Make("m_clock = Unscaled", "");
        Clock.Scale = 0f;
        Frames(3);
        Assert.Equal(0f, paused.Time);
        // Three frames make 0.1 seconds for the unscaled player, while a scale of 0 keeps the
        // other at its start.
        Assert.Equal(0.1f, menu.Time, 3);
    }

    [Fact]
    public void A_timeline_that_holds_sends_its_last_signal_once()
    {
        var (_, listener) = Make("m_end = Hold", """
                      - m_frame = 10
                        m_call -> :Listener.Hear(end)
            """);
        // The signal lies on the last frame, and 10 more frames follow while the player holds.
        // None of them may send it again.
        Frames(20);
        Assert.Equal(["end"], listener.Heard);
    }

    /// <summary>The second frame is a stall in which the whole second clip passes.</summary>
    [Theory, InlineData("Stop"), InlineData("Loop")]
    public void A_clip_that_passes_within_a_long_frame_leaves_its_colour(string end)
    {
        var picture = TemplateReader.Read("picture", $"""
            Picture 100x100 at 0,0
              + ImageView
              + TimelinePlayer
                m_end = {end}
                m_frames = 20
                m_tracks
                  - ClipTrack
                    m_target = .
                    m_clips
                      - ColorClip m_start = 4, m_frames = 4, m_to = #00FF00
                      - ColorClip m_start = 15, m_frames = 4, m_from = #FF0000, m_to = #FF0000
            """, new ComponentTypes(), new NoAssets()).Copy().Get<ImageView>()!;
        Host.Frame();
        // The time jumps from 1 to 11, over the whole first clip from 4 to 8, which was never seen
        // running. Its final green has to be set nevertheless.
        Host.Frame(10);
        Assert.Equal(Color.Parse("#00FF00"), picture.Color);
        // From 11 to 20 the second clip passes in the same way, and the end of the timeline is
        // reached.
        Host.Frame(9);
        Assert.Equal(Color.Parse("#FF0000"), picture.Color);
        // A loop now stands at 10 of its second round, where the first clip has passed again and
        // left green. A stopped player keeps its red.
        Host.Frame(10);
        Assert.Equal(Color.Parse(end == "Loop" ? "#00FF00" : "#FF0000"), picture.Color);
    }

    [Fact]
    public void Clips_play_other_timelines_for_their_length()
    {
        var box = TemplateReader.Read("timeline", """
            Box 100x100 at 0,0
              + TimelinePlayer
                m_tracks
                  - ClipTrack
                    m_target = Other
                    m_clips
                      - NestedClip m_start = 2, m_frames = 4
              Other 10x10 at 0,0
                + TimelinePlayer
                  m_playOnEnable = no
                  m_frames = 60
            """, new ComponentTypes(), new NoAssets()).Copy();
        // The other timeline does not start by itself and is 60 frames long, so both its start and
        // its stop below come from the clip.
        var other = box.Find("Other")!.Get<TimelinePlayer>()!;

        Frames(1);
        Assert.False(other.IsPlaying);
        Frames(2);
        Assert.True(other.IsPlaying);
        // Frame 8 lies behind the end of the clip at 2 + 4.
        Frames(5);
        Assert.False(other.IsPlaying);
    }
}
