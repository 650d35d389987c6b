/*
 * Checks that frames allocate no managed memory once the screen has been running for a while. Both
 * tests build a busy screen, run it once to warm up, and then compare the thread's allocation
 * counter before and after the same work. The counter covers the current thread alone, and
 * whatever the loops do themselves counts too, so they must not allocate either.
 */
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.engine.tests.ui;

public sealed class WarmFrameTests : ScreenTest
{
    [Fact]
    public void A_frame_that_moves_fades_and_switches_objects_allocates_nothing()
    {
        var entries = new List<SceneObject>();
        for (int i = 0; i < 100; i++)
            entries.Add(Show($"""
                Entry 128x104 at {i % 10 * 120},{i / 10 * 70}
                  + RowLayout
                  + FadeGroup
                  Picture 50x50
                    + ImageView
                  Count 50x20
                    + TextLabel
                    + FitContent
                """));
        // Made in advance, since building strings inside the measured loop would be counted.
        string[] texts = ["1", "2,345", "67"];
        int frame = 0;
        void Change()
        {
            frame++;
            // Changes 14 or 15 of the 100 entries per frame, and a given entry every seventh
            // frame. As 7 is odd, its picture is switched on and off in turn, and its text goes
            // through the three strings.
            for (int i = frame % 7; i < entries.Count; i += 7)
            {
                var entry = entries[i];
                entry.Place.AnchoredPosition += new Vector2(0, frame % 2 == 0 ? 1 : -1);
                entry.Get<FadeGroup>()!.Alpha = frame % 10 * 0.1f;
                entry.Children[0].IsActive = frame % 2 == 0;
                entry.Children[1].Get<TextLabel>()!.Text = texts[frame % 3];
            }
            Input.MoveMouse(new Vector2(frame % 1000, 300));
            Host.Frame();
        }
        // Lets things that are made on first use be allocated before the counter is read.
        for (int i = 0; i < 50; i++) Change();
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 50; i++) Change();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Timelines_animators_and_particles_allocate_nothing_while_they_run()
    {
        for (int i = 0; i < 10; i++)
            Show("""
                Lantern 50x50 at 100,100
                  + ImageView
                  + TimelinePlayer
                    m_end = Loop
                    m_tracks
                      - ValueTrack m_target = ., m_value = Alpha
                        m_keys = 0:0 OutQuad, 10:1
                      - ValueTrack m_target = ., m_value = Scale
                        m_keys = 0:1, 7:2
                  + Animator
                    m_states
                      - m_name = Low, m_isLoop = yes, m_frames = 9
                      - m_name = High, m_isLoop = yes, m_frames = 9
                    m_links
                      - m_from = Low, m_to = High, m_name = Rise
                      - m_from = High, m_to = Low, m_kind = IsOn, m_name = isFalling
                  + Particles
                    m_isLoop = yes
                    m_rate = 30
                """);
        void Play()
        {
            for (int i = 0; i < 100; i++) Host.Frame();
        }
        // The first 100 frames are the warm-up, and the same number is measured afterwards.
        Play();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Play();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
