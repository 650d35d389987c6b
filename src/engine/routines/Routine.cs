using System.Collections;

namespace kvo.engine.routines;

/// <summary>
/// Game code that takes longer than a frame: an iterator whose <c>yield return</c> waits (see <see cref="Wait"/>).
/// It belongs to a scene object and ends with it; its <c>finally</c> blocks run at every kind of end.
/// </summary>
public sealed class Routine
{
    internal enum eWait { None, Frame, Step, FrameEnd, Object, Task, Other }

    readonly Stack<IEnumerator> m_code = new();
    readonly SceneObject? m_owner;
    List<Routine>? m_waiters;
    eWait m_wait;
    object? m_awaited;
    long m_since;
    bool m_isExecuting;
    bool m_mustStop;

    internal Routine(SceneObject? owner, IEnumerator code)
    {
        m_owner = owner;
        m_code.Push(code);
    }

    public bool IsRunning { get; private set; } = true;

    /// <summary>Whether the routine has reached its end. It hasn't if it was stopped, or ended by an error.</summary>
    public bool IsDone { get; private set; }

    /// <summary>
    /// Ends the routine, and runs its <c>finally</c> blocks. A routine that stops itself continues until it waits the
    /// next time.
    /// </summary>
    public void Stop()
    {
        if (!IsRunning) return;

        if (m_isExecuting) m_mustStop = true;
        else End(done: false);
    }

    internal bool IsReady(eWait phase) => phase switch
    {
        eWait.Step => m_wait == eWait.Step && Clock.Step > m_since,
        eWait.FrameEnd => m_wait == eWait.FrameEnd,
        eWait.Task => m_wait == eWait.Task && ((Task)m_awaited!).IsCompleted,
        _ => Clock.Frame > m_since && m_wait switch
        {
            eWait.Frame => true,
            eWait.Object => !KeepsWaiting((Wait)m_awaited!),
            eWait.Task => ((Task)m_awaited!).IsCompleted,
            _ => false,
        },
    };

    internal void Resume()
    {
        if (!IsRunning || m_isExecuting) return;

        if (m_wait == eWait.Task && m_awaited is Task { IsCompletedSuccessfully: false } broken)
        {
            if (broken.Exception is { } failure)
                Log.Error(failure.InnerException ?? failure, "task awaited by a routine");
            End(done: false);
            return;
        }

        m_wait = eWait.None;
        m_awaited = null;
        m_isExecuting = true;
        bool isDone = false;
        bool failed = false;
        try
        {
            while (!isDone)
            {
                if (m_code.Peek().MoveNext())
                {
                    if (StartsWaiting(m_code.Peek().Current)) break;
                }
                else
                {
                    (m_code.Pop() as IDisposable)?.Dispose();
                    isDone = m_code.Count == 0;
                }
            }
        }
        catch (Exception error)
        {
            failed = true;
            Log.Error(error, $"routine of {m_owner?.Name ?? "the host"}");
        }
        m_isExecuting = false;
        if (isDone || failed || m_mustStop) End(isDone);
    }

    /// <summary>
    /// Begins to wait; false when the awaited thing costs no time, so that the code goes on at once.
    /// </summary>
    bool StartsWaiting(object? awaited)
    {
        m_awaited = awaited;
        m_since = Clock.Frame;
        switch (awaited)
        {
            case null:
                m_wait = eWait.Frame;
                return true;
            case IEnumerator nested:
                m_code.Push(nested);
                return false;
            case Routine other when other.IsRunning:
                (other.m_waiters ??= []).Add(this);
                m_wait = eWait.Other;
                return true;
            case Routine other:
                m_mustStop |= !other.IsDone;
                return !other.IsDone;
            case Task:
                m_wait = eWait.Task;
                return true;
            case Wait wait when wait == Wait.Step:
                m_wait = eWait.Step;
                m_since = Clock.Step;
                return true;
            case Wait wait when wait == Wait.FrameEnd:
                m_wait = eWait.FrameEnd;
                return true;
            case Wait:
                m_wait = eWait.Object;
                return true;
            default:
                throw new InvalidOperationException(
                    $"A routine can't wait for {awaited.GetType().Name}; "
                        + "expected nothing, a Wait, a routine or a task.");
        }
    }

    static bool KeepsWaiting(Wait wait)
    {
        try { return wait.keepWaiting; }
        catch (Exception error)
        {
            Log.Error(error, "condition of a waiting routine");
            return false;
        }
    }

    void End(bool done)
    {
        IsRunning = false;
        IsDone = done;
        // The owner may keep a finished routine for a long time, and with it the object that it waited for last.
        m_awaited = null;
        while (m_code.TryPop(out var code))
        {
            try { (code as IDisposable)?.Dispose(); }
            catch (Exception error) { Log.Error(error, "clean-up of a routine"); }
        }

        if (m_waiters is not { } waiters) return;

        m_waiters = null;
        foreach (var waiter in waiters)
        {
            // After a failed step the rest must not run, because its first half never happened.
            if (done) waiter.Resume();
            else waiter.Stop();
        }
    }
}
