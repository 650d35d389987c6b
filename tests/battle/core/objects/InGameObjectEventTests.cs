/*
 * Checks in which steps InGameObjectEvent reports the hits and ends of a motion that is sped up,
 * divided, rewound, replaced or looped. Listen and Begin register callbacks that write m_step into
 * m_heard, and Go drives the clock. The list is then compared as a whole, so the order of reports
 * counts as well as their steps.
 */
using kvo.engine.skeleton;
using static kvo.battle.InGameObjectEvent;

namespace kvo.battle.tests.core;

public sealed class InGameObjectEventTests
{
    /// <summary>
    /// A figure with a blow at 0.25 s, and with the events between which motions are divided and repeated.
    /// </summary>
    static SkeletonData Figure() => new()
    {
        bones = [new() { name = "root" }],
        motions =
        [
            new()
            {
                name = "attack", length = 1f,
                events =
                [
                    new() { name = "ATTACK_START" },
                    new() { name = "ATTACK_HIT_shot", time = 0.25f, text = "shot" },
                    new() { name = "ATTACK_READY", time = 0.5f },
                    new() { name = "ATTACK_END", time = 1f },
                ],
            },
            new()
            {
                name = "win", length = 1f,
                events = [new() { name = "LOOP_START", time = 0.5f }, new() { name = "ACTION_1", time = 0.6f },
                    new() { name = "LOOP_END", time = 0.8f }],
            },
            new() { name = "wait", length = 0.5f },
        ],
    };

    readonly InGameObjectEvent m_clock = new(Figure());
    readonly List<string> m_heard = [];
    int m_step;

    void Go(int steps)
    {
        // m_step rises only after Action, so a callback records the step that is running, counted
        // from 0.
        for (int i = 0; i < steps; i++, m_step++) m_clock.Action();
    }

    void Begin(string motion, InGameObjectData.LoopType loopType = InGameObjectData.LoopType.None)
    {
        // The change of motion drops the checks of the motion before, so the new check has to be
        // added after it. It stays after its first call to hear later rounds too.
        m_clock.ChangeAnimationState(motion, loopType);
        m_clock.AddCompleteCheck(() => m_heard.Add($"end {m_step}"), removeAfterCall: false);
    }

    void Listen(string motion, EventType type) =>
        m_clock.AddKeyframeAction(motion, type, _ => m_heard.Add($"hit {m_step}"));

    /// <summary>
    /// A step covers 1/30 s times the speed, and the hit at 0.25 s falls on frame 7. At double
    /// speed step 4 is the first to reach it (4 × 2 = 8) and step 15 reaches frame 30; the next
    /// round starts in step 16, so it hits in step 20.
    /// </summary>
    [Theory]
    [InlineData(1f, "hit 7,end 30,hit 38,end 61,hit 69")]
    [InlineData(0.5f, "hit 14,end 60,hit 75")]
    [InlineData(2f, "hit 4,end 15,hit 20,end 31,hit 36,end 47,hit 52,end 63,hit 68")]
    public void Hits_and_ends_of_a_motion_fall_on_the_right_steps_at_every_speed(float timeScale, string heard)
    {
        Listen("attack", EventType.ATTACK_HIT);
        Begin("attack");
        m_clock.TimeScale = timeScale;
        Go(76);
        Assert.Equal(heard, string.Join(",", m_heard));
    }

    [Fact]
    public void A_motion_that_is_divided_into_parts_has_their_lengths_and_its_hit_moves_with_them()
    {
        EventType[] parts = [EventType.ATTACK_START, EventType.ATTACK_READY, EventType.ATTACK_END];
        // Refused are one length too many, a mark that the motion lacks, and an unknown motion. A
        // length of -1 keeps the part's own, here 15 steps, and a divided motion can't be divided
        // again.
        Assert.False(m_clock.AddAnimDivideData("attack", parts, [30, 15, 1]));
        Assert.False(m_clock.AddAnimDivideData("attack", [EventType.ATTACK_START, EventType.ATTACK_WAIT], [30]));
        Assert.False(m_clock.AddAnimDivideData("dance", parts, [30, 15]));
        Assert.True(m_clock.AddAnimDivideData("attack", parts, [30, -1]));
        Assert.False(m_clock.AddAnimDivideData("attack", parts, [30, 15]));

        // The first part now takes 30 steps, so its hit comes at 0.25 / 0.5 × 30 = 15, and the end
        // at 30 + 15 = 45.
        Listen("attack", EventType.ATTACK_HIT);
        Begin("attack");
        Go(30);
        // The first half of the motion is played at half speed.
        Assert.Equal(0.5f, m_clock.TrackTime, 3);
        Go(16);
        Assert.Equal(["hit 15", "end 45"], m_heard);
    }

    [Fact]
    public void A_hit_may_rewind_its_motion_to_strike_again()
    {
        int blows = 0;
        m_clock.AddKeyframeAction("attack", EventType.ATTACK_END, _ =>
        {
            m_heard.Add($"blow {m_step}");
            // Rewinding from frame 30 to frame 15 sets the blows 15 steps apart. The end is held
            // back until a blow no longer rewinds, and then comes in the same step.
            if (++blows < 3) m_clock.Seek(EventType.ATTACK_READY);
        });
        Begin("attack");
        Go(61);
        Assert.Equal(["blow 30", "blow 45", "blow 60", "end 60"], m_heard);
    }

    [Fact]
    public void A_motion_that_begins_during_a_hit_still_shows_its_first_frame()
    {
        // The new motion begins in step 7, but its first frame is step 8. As it has no ATTACK_HIT,
        // it hits on that frame, and its 15 steps end in step 23.
        m_clock.AddKeyframeAction("attack", EventType.ATTACK_HIT, _ => Begin("wait"));
        Listen("wait", EventType.ATTACK_HIT);
        Begin("attack");
        Go(24);
        Assert.Equal(["hit 8", "end 23"], m_heard);
    }

    [Fact]
    public void A_motion_that_loops_midway_shows_its_beginning_once()
    {
        // Nobody listens yet, so the loop marks don't take hold and the motion rests at its full
        // length.
        Begin("win", InGameObjectData.LoopType.Midway);
        Go(60);
        Assert.Equal(1f, m_clock.TrackTime);

        // The events of a motion are reported as soon as there is a listener.
        m_heard.Clear();
        m_step = 0;
        Listen("win", EventType.SP_ACTION);
        Begin("win", InGameObjectData.LoopType.Midway);
        Go(20);
        for (int i = 0; i < 40; i++)
        {
            Go(1);
            Assert.InRange(m_clock.TrackTime, 0.5f, 0.8f);
        }
        // The shown time circles between the marks, while hits and ends still follow whole rounds
        // of 31 steps: 31 + 18 = 49.
        Assert.Equal(["hit 18", "end 30", "hit 49"], m_heard);
    }

    [Fact]
    public void Without_a_motion_the_hit_and_the_end_come_at_once()
    {
        Listen("dance", EventType.ATTACK_HIT);
        Begin("dance");
        Go(2);
        Assert.Equal(["hit 0", "end 0", "end 1"], m_heard);
    }
}
