using System.Collections;

namespace kvo.engine.routines;

/// <summary>
/// Something that a routine can wait for with <c>yield return</c>. It can also wait for a frame (<c>null</c>), another
/// routine, an iterator, or a task. Derived classes are asked once a frame.
/// </summary>
public abstract class Wait
{
    /// <summary>Waits until the next step, never the running one.</summary>
    public static readonly Wait Step = new Mark();

    /// <summary>Waits until the end of this frame, when everything has been drawn.</summary>
    public static readonly Wait FrameEnd = new Mark();

    public abstract bool keepWaiting { get; }

    /// <summary>Waits for scaled seconds, at least one frame.</summary>
    public static Wait Seconds(float seconds) => new ScaledTime(Clock.ExactNow + seconds);

    /// <summary>Waits for seconds that go on while the game stands still, at least one frame.</summary>
    public static Wait RealSeconds(float seconds) => new RealTime(Clock.ExactUnscaledNow + seconds);

    public static Wait Until(Func<bool> condition) => new Condition(condition);

    /// <summary>
    /// Begins something that calls back at its end, and waits for that call: <c>yield return Wait.ForEnd(Open)</c>.
    /// Nobody calls back after an error, so the wait ends then as well.
    /// </summary>
    /// <param name="begin">Returns the routine that has to succeed before anybody can call back; null for
    /// none.</param>
    public static IEnumerator ForEnd(Func<Action, Routine?> begin)
    {
        bool isOver = false;
        Routine? beginning = null;
        try { beginning = begin(() => isOver = true); }
        catch (Exception error)
        {
            Log.Error(error, "beginning of something that a routine waits for");
            isOver = true;
        }
        while (!isOver && beginning is not { IsRunning: false, IsDone: false }) yield return null;
    }

    public static IEnumerator ForEnd(Action<Action> begin) => ForEnd(end =>
    {
        begin(end);
        return null;
    });

    sealed class Mark : Wait
    {
        public override bool keepWaiting => false;
    }

    sealed class ScaledTime(double end) : Wait
    {
        public override bool keepWaiting => Clock.ExactNow < end;
    }

    sealed class RealTime(double end) : Wait
    {
        public override bool keepWaiting => Clock.ExactUnscaledNow < end;
    }

    sealed class Condition(Func<bool> condition) : Wait
    {
        public override bool keepWaiting => !condition();
    }
}
