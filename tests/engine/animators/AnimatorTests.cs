/*
 * Checks how an animator moves between the states of a template: by triggers, by switches and when
 * a motion ends. Read builds a template whose links react to names, and the tests set those names,
 * let frames pass and ask for the current state. Switching the object off and on starts again at
 * the first state.
 */
using kvo.engine.animators;
using kvo.engine.templates;

namespace kvo.engine.tests.animators;

public sealed class AnimatorTests : GameTest
{
    /// <summary>Sets a trigger and a switch before the animator itself is enabled.</summary>
    sealed class Setter : Component
    {
        /// <summary>
        /// Runs before the animator is enabled because its line stands above the animator in the
        /// template. The state chosen here must not be replaced by the first one.
        /// </summary>
        protected override void OnEnable() => Get<Animator>()!.Play("Shown");
    }

    /// <summary>
    /// The parameter fills the line above the animator: either another component or "# ", which
    /// adds none. Links without m_from apply in whatever state the animator is, while isGone only
    /// counts in Shown.
    /// </summary>
    static SceneObject Read(string first) => TemplateReader.Read("footer", $"""
        Footer 100x100
          {first}
          + Animator
            m_states
              - m_name = Idle
              - m_name = Showing, m_frames = 5, m_next = Shown
              - m_name = Shown, m_isLoop = yes, m_frames = 10
              - m_name = Hidden
            m_links
              - m_to = Showing, m_name = Show
              - m_to = Hidden, m_name = Hide
              - m_from = Shown, m_to = Hidden, m_kind = IsOn, m_name = isGone
        """, new ComponentTypes(typeof(Setter).Assembly), new NoAssets());

    [Fact]
    public void A_trigger_takes_effect_in_the_next_frame_and_states_follow_each_other()
    {
        var animator = Read("# ").Copy().Get<Animator>()!;
        Assert.Equal("Idle", animator.StateName());
        animator.SetTrigger("Show");
        Assert.Equal("Idle", animator.StateName());
        Host.Frame();
        Assert.Equal("Showing", animator.StateName());
        Frames(5);
        Assert.Equal("Shown", animator.StateName());
        Frames(20);
        // Progress counts whole rounds of a loop: 20 frames of a motion with 10 give about 2. The
        // range allows for the frame in which the state began.
        Assert.InRange(animator.Progress(), 1.9f, 2.2f);
        animator.SetSwitch("isGone", true);
        Host.Frame();
        Assert.Equal("Hidden", animator.StateName());
    }

    /// <summary>
    /// Show stands before Hide in the links, so the two rows prove that the time of the call
    /// decides and not the order of the links.
    /// </summary>
    [Theory, InlineData("Show", "Hide", "Hidden"), InlineData("Hide", "Show", "Showing")]
    public void Of_two_triggers_in_one_frame_the_last_one_counts(string first, string last, string state)
    {
        var animator = Read("# ").Copy().Get<Animator>()!;
        animator.SetTrigger(first);
        animator.SetTrigger(last);
        Host.Frame();
        Assert.Equal(state, animator.StateName());
    }

    [Fact]
    public void An_animator_that_is_enabled_again_begins_with_its_first_state()
    {
        var animator = Read("+ Setter").Copy().Get<Animator>()!;
        Assert.Equal("Shown", animator.StateName());
        // Otherwise the setter would play Shown again as soon as the object is active.
        animator.Get<Setter>()!.Enabled = false;
        animator.Object.IsActive = false;
        animator.Object.IsActive = true;
        Assert.Equal("Idle", animator.StateName());
    }

    sealed class Curtain : Component
    {
        /// <summary>
        /// Called by name from the signal in the template below.
        /// </summary>
        void Fall() => Object.IsActive = false;
    }

    [Fact]
    public void A_motion_whose_end_switches_the_object_off_is_followed_by_no_other()
    {
        var animator = TemplateReader.Read("stage", """
            Stage 100x100
              + Curtain
              + Animator
                m_states
                  - m_name = Falling, m_frames = 5, m_next = Fallen
                    m_tracks
                      - SignalTrack
                        m_signals
                          - m_frame = 5
                            m_call -> :Curtain.Fall()
                  - m_name = Fallen
            """, new ComponentTypes(typeof(Curtain).Assembly), new NoAssets()).Copy().Get<Animator>()!;
        // The signal is due at frame 5, just when the motion ends and Fallen would follow. Six
        // frames are enough to pass that point.
        Frames(6);
        Assert.False(animator.Object.IsActive);
        animator.Object.IsActive = true;
        Assert.Equal("Falling", animator.StateName());
    }
}
