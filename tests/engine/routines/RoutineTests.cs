/*
 * Checks how routines begin, wait, resume and end: on their own, by Stop, by an error, or with
 * their object. The tests start iterators on m_owner, run frames, and compare the order of the
 * lines that the iterators add to m_lines. xUnit makes a new instance of the class for each test,
 * so both fields start fresh. Frames and Guarded are iterators shared by several tests: the first
 * ends after a number of frames, the second never ends by itself.
 */
using System.Collections;

namespace kvo.engine.tests.routines;

public sealed class RoutineTests : GameTest
{
    readonly List<string> m_lines = [];
    readonly SceneObject m_owner = new("owner");

    /// <summary>
    /// StartRoutine runs the code up to its first yield, so "0" is there before any frame.
    /// </summary>
    [Fact]
    public void A_routine_begins_inside_the_call_and_yielding_null_waits_for_the_next_frame()
    {
        m_owner.StartRoutine(Count());
        Assert.Equal(["0"], m_lines);
        Host.Frame();
        Assert.Equal(["0", "1"], m_lines);

        IEnumerator Count()
        {
            for (int i = 0; ; i++)
            {
                m_lines.Add($"{i}");
                yield return null;
            }
        }
    }

    [Fact]
    public void Waiting_for_a_routine_that_has_ended_takes_no_frame()
    {
        var slow = m_owner.StartRoutine(Frames(2, "slow"))!;
        m_owner.StartRoutine(Follow());
        Host.Frame();
        Host.Frame();
        Assert.Equal(["quick done", "slow done", "after both"], m_lines);

        IEnumerator Follow()
        {
            // This routine is finished before StartRoutine returns, so the wait is for something
            // already done. The slow one ends in the second frame, and Follow must go on in that
            // same frame, as there is no third.
            yield return m_owner.StartRoutine(Frames(0, "quick"));
            yield return slow;
            m_lines.Add("after both");
        }
    }

    /// <summary>
    /// Ends routines in five ways and reads the order from the lines. Stopping a routine also ends
    /// the one that waits for it, without resuming it: "waiter" follows "stopped", and "must not
    /// come" is missing.
    /// </summary>
    [Fact]
    public void Finally_blocks_run_however_a_routine_ends()
    {
        var stopped = m_owner.StartRoutine(Guarded("stopped"))!;
        var waiting = m_owner.StartRoutine(WaitFor(stopped))!;
        stopped.Stop();
        var other = new SceneObject("other");
        other.StartRoutine(Guarded("switched off"));
        other.IsActive = false;
        var third = new SceneObject("third");
        third.StartRoutine(Guarded("destroyed"));
        third.Destroy();
        m_owner.StartRoutine(Fails());
        Host.Frame();

        Assert.False(waiting.IsRunning);
        Assert.Equal(["stopped", "waiter", "switched off", "destroyed", "failed"], m_lines);
        // An object that is switched off starts no routine and returns null, which is why other
        // calls here mark the result with an exclamation mark.
        Assert.Null(other.StartRoutine(Guarded("refused")));

        IEnumerator WaitFor(Routine routine)
        {
            try
            {
                yield return routine;
                m_lines.Add("must not come");
            }
            finally { m_lines.Add("waiter"); }
        }

        IEnumerator Fails()
        {
            try
            {
                yield return null;
                throw new InvalidOperationException("on purpose");
            }
            finally { m_lines.Add("failed"); }
        }
    }

    /// <summary>
    /// Cancelling counts as an end and not as a result: the code after the yield is skipped, but
    /// the finally block runs.
    /// </summary>
    [Fact]
    public void A_cancelled_task_ends_the_routine_that_waits_for_it()
    {
        var waiting = m_owner.StartRoutine(WaitFor(Task.FromCanceled(new CancellationToken(canceled: true))))!;
        Host.Frame();
        Assert.False(waiting.IsRunning);
        Assert.Equal(["clean"], m_lines);

        IEnumerator WaitFor(Task task)
        {
            try
            {
                yield return task;
                m_lines.Add("must not come");
            }
            finally { m_lines.Add("clean"); }
        }
    }

    [Fact]
    public void A_routine_can_wait_for_a_callback_that_comes_later_or_at_once()
    {
        Action end = null!;
        m_owner.StartRoutine(Open());
        Assert.Equal(["opened"], m_lines);
        Host.Frame();
        end();
        Host.Frame();
        Assert.Equal(["opened", "closed"], m_lines);

        IEnumerator Open()
        {
            // The callback comes while the wait is still being set up, so the routine goes on
            // within StartRoutine and "opened" needs no frame.
            yield return Wait.ForEnd(static now => now());
            m_lines.Add("opened");
            // Keeps the callback for the test, which calls it between two frames; the routine has
            // gone on by the end of the next one.
            yield return Wait.ForEnd(later => end = later);
            m_lines.Add("closed");
        }
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_wait_for_a_callback_ends_when_an_error_prevents_the_call(bool failsLater)
    {
        m_owner.StartRoutine(Open());
        Host.Frame();
        Host.Frame();
        Assert.Equal(["went on"], m_lines);

        IEnumerator Open()
        {
            // The callback is never called in either case. The error comes at once, or the lambda
            // returns a routine that fails a frame later; both times the waiting routine goes on
            // and is not ended itself.
            yield return Wait.ForEnd(_ => failsLater ? m_owner.StartRoutine(Load()) : throw new IOException("broken"));
            m_lines.Add("went on");
        }

        static IEnumerator Load()
        {
            yield return null;
            throw new IOException("broken");
        }
    }

    [Fact]
    public void A_routine_that_stops_itself_runs_on_to_its_next_wait()
    {
        Routine? self = null;
        self = m_owner.StartRoutine(StopSelf());
        Host.Frame();
        Host.Frame();
        Assert.Equal(["stopping", "nested too", "clean"], m_lines);

        IEnumerator StopSelf()
        {
            try
            {
                // This wait is needed: self is assigned only when StartRoutine returns, and the
                // code below uses it.
                yield return null;
                m_lines.Add("stopping");
                self!.Stop();
                // A running iterator can't be closed from inside, so Stop takes effect at the next
                // wait. That is the yield within Nested, whose first line is therefore still
                // written.
                yield return Nested();
                m_lines.Add("must not come");
            }
            finally { m_lines.Add("clean"); }
        }

        IEnumerator Nested()
        {
            m_lines.Add("nested too");
            yield return null;
        }
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.1f, 3)]
    [InlineData(0.5f, 15)]
    [InlineData(1f, 30)]
    public void Waiting_for_seconds_takes_the_right_number_of_frames_even_after_hours(float seconds, int frames)
    {
        // 200000 units of 1/30 s are almost two hours. At 6667 s neighbouring floats are about
        // 0.0005 s apart, so a time kept in a float could end a wait a frame too early or too
        // late.
        for (int i = 0; i < 200_000; i++) Clock.Begin(1);
        bool isDone = false;
        m_owner.StartRoutine(Pause());
        int count = 0;
        while (!isDone)
        {
            Host.Frame();
            count++;
        }
        Assert.Equal(frames, count);

        IEnumerator Pause()
        {
            // Half a second takes 0.5 * 30 = 15 frames, but a wait of 0 still takes one.
            yield return Wait.Seconds(seconds);
            isDone = true;
        }
    }

    [Fact]
    public void Routines_resume_in_the_order_in_which_they_were_started()
    {
        foreach (var name in (string[])["a", "b", "c"]) m_owner.StartRoutine(Frames(1, name));
        Host.Frame();
        Assert.Equal(["a done", "b done", "c done"], m_lines);
    }

    IEnumerator Frames(int count, string name)
    {
        for (int i = 0; i < count; i++) yield return null;
        m_lines.Add($"{name} done");
    }

    /// <summary>
    /// The condition is never true, so the name is written only when the routine is ended from
    /// outside.
    /// </summary>
    IEnumerator Guarded(string name)
    {
        try { yield return Wait.Until(static () => false); }
        finally { m_lines.Add(name); }
    }

    [Fact]
    public void A_finished_routine_releases_what_it_waited_for()
    {
        var (routine, awaited) = Run();
        Assert.True(routine.IsDone);
        GC.Collect();
        Assert.False(awaited.IsAlive);
        // Keeps the routine itself reachable until after the check, so the test shows that a
        // living routine has let go of the iterator.
        GC.KeepAlive(routine);

        // Without inlining, the local variable that holds the iterator is gone when Run returns,
        // and can't keep it alive during the collection.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        (Routine, WeakReference) Run()
        {
            var code = Frames(0, "inner");
            return (m_owner.StartRoutine(Wait(code))!, new WeakReference(code));
        }

        static IEnumerator Wait(IEnumerator code) { yield return code; }
    }
}
