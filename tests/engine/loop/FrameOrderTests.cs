/*
 * Checks when hooks, steps, routines and posted callbacks run within Host.Frame, and how
 * Clock.Scale turns frames into steps. The tests build scene objects with small components, run
 * frames, and compare the lines that Diary writes or the count in Clock.Step. Diary.Lines is
 * static, so a test that reads it clears it first, at the point from which lines shall count. The
 * tests with threads go through Host.Thread, whose queued callbacks run on the game thread during
 * a frame or a Drain.
 */
using System.Collections;
using kvo.engine.system;

namespace kvo.engine.tests.loop;

public sealed class FrameOrderTests : GameTest
{
    [Fact]
    public void A_frame_runs_steps_hooks_routines_and_late_hooks_in_this_order()
    {
        Diary.Lines.Clear();
        var thing = new SceneObject("a");
        thing.Add<Diary>();
        thing.StartRoutine(Waits());
        Host.Frame();
        Host.Frame();

        Assert.Equal(
            ["a create", "a enable", "begun",
             "a first", "a step", "step waited", "a frame", "a late", "end waited",
             "a step", "a frame", "frame waited", "a late"], Diary.Lines);

        // Wait.Step resumes after the step hooks, Wait.FrameEnd after the late hooks of the same
        // frame, and null between the frame hooks and the late hooks of the next frame.
        static IEnumerator Waits()
        {
            Diary.Lines.Add("begun");
            yield return Wait.Step;
            Diary.Lines.Add("step waited");
            yield return Wait.FrameEnd;
            Diary.Lines.Add("end waited");
            yield return null;
            Diary.Lines.Add("frame waited");
        }
    }

    sealed class Waker : Component
    {
        protected override void OnFirstFrame() => new SceneObject("woken").Add<Diary>();
    }

    [Fact]
    public void An_object_created_in_a_first_frame_hook_gets_its_own_one_before_any_other_hook()
    {
        // Without simulated time no steps run, so no step lines mix with the order under test.
        Clock.Scale = 0f;
        Diary.Lines.Clear();
        new SceneObject("waker").Add<Waker>();
        Host.Frame();
        Host.Frame();
        Assert.Equal(["woken create", "woken enable", "woken first", "woken frame", "woken late", "woken frame",
            "woken late"], Diary.Lines);
    }

    /// <summary>
    /// Thirty frames make one second. A scale of 0.3 gives 30 * 0.3 = 9 steps; 100 would give 3000
    /// but ends at 300, which is a limit of ten steps a frame.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.3f, 9)]
    [InlineData(1f, 30)]
    [InlineData(2f, 60)]
    [InlineData(3f, 90)]
    [InlineData(100f, 300)]
    public void The_number_of_steps_follows_the_scaled_time(float scale, int stepsInASecond)
    {
        Clock.Scale = scale;
        Frames(30);
        Assert.Equal(stepsInASecond, Clock.Step);
    }

    [Fact]
    public void Whole_scales_give_the_same_steps_in_every_frame()
    {
        Clock.Scale = 3f;
        for (int frame = 1; frame <= 1000; frame++)
        {
            Host.Frame();
            Assert.Equal(frame * 3, Clock.Step);
        }
    }

    sealed class Brake : Component
    {
        protected override void OnStep() => Clock.Scale = 0f;
    }

    [Fact]
    public void A_step_that_sets_the_scale_to_0_cancels_the_following_steps_of_the_frame()
    {
        // Three steps are due in the first frame. Brake runs in the first of them, so the other
        // two are dropped, and the later frames add none.
        Clock.Scale = 3f;
        new SceneObject("brake").Add<Brake>();
        Frames(3);
        Assert.Equal(1, Clock.Step);
    }

    sealed class Faulty : Component
    {
        protected override void OnFrame() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void Hooks_run_in_the_order_of_activation_and_an_error_stops_no_other_hook()
    {
        var late = new SceneObject("late");
        late.Add<Diary>();
        new SceneObject("faulty").Add<Faulty>();
        new SceneObject("last").Add<Diary>();
        // Switching the object off and on puts it behind "last" in the order. Faulty now comes
        // first, so its error is thrown before either diary has had its turn. The lines are
        // cleared afterwards because switching on writes some too.
        late.IsActive = false;
        late.IsActive = true;
        Diary.Lines.Clear();
        Host.Frame();

        Assert.Equal(["last frame", "late frame"],
            Diary.Lines.Where(static line => line.EndsWith("frame")));
        Assert.Contains(Complaints, static line => line.Contains("Faulty on /faulty") && line.Contains("on purpose"));
    }

    [Fact]
    public void Simulated_time_waits_for_the_results_of_other_threads()
    {
        int seen = 0;
        Host.Thread.BeginWork();
        ThreadPool.QueueUserWorkItem(_ =>
        {
            Thread.Sleep(30);
            // Posting before EndWork matters: the callback is already queued when the frame is
            // allowed to go on.
            Host.Thread.Post(() => seen = 7);
            Host.Thread.EndWork();
        });
        // Even if the other thread is done by now, its callback waits for the game thread, so the
        // value is still 0.
        Assert.Equal(0, seen);
        Host.Frame();
        Assert.Equal(7, seen);
    }

    [Fact]
    public void A_chain_of_loads_takes_no_simulated_time()
    {
        int loads = 0;
        new SceneObject("loader").StartRoutine(Load());
        Host.Frame();
        Assert.Equal(20, loads);

        IEnumerator Load()
        {
            // The count rises after the wait, so 20 means that the last result has arrived as
            // well. If a load cost a frame, one frame could not get this far.
            for (; loads < 20; loads++) yield return Background.Run(static () => 1);
        }
    }

    [Fact]
    public void A_callback_that_always_posts_itself_again_does_not_block_the_frame()
    {
        int turns = 0;
        void Turn()
        {
            turns++;
            Host.Thread.Post(Turn);
        }
        Turn();
        Frames(10);
        // The first turn is the direct call. A callback posted while the queue is being worked off
        // must be put off at some point, or Host.Frame would never return; the range allows one or
        // two turns a frame.
        Assert.InRange(turns, 10, 25);
    }

    [Fact]
    public void The_code_after_an_await_runs_on_the_game_thread()
    {
        int home = Environment.CurrentManagedThreadId;
        int seen = 0;
        async Task Work()
        {
            Host.Thread.BeginWork();
            try { await Task.Run(static () => Thread.Sleep(5)); }
            finally { Host.Thread.EndWork(); }
            seen = Environment.CurrentManagedThreadId;
        }
        var work = Work();
        // This thread has to empty the queue itself, as the code after the await is waiting there.
        // The limit of 200 turns keeps a lost continuation from hanging the test.
        for (int i = 0; i < 200 && !work.IsCompleted; i++)
        {
            Thread.Sleep(1);
            Host.Thread.Drain();
        }
        Assert.Equal(home, seen);
    }
}
