using System.Collections.Concurrent;
using System.Diagnostics;

namespace kvo.engine.loop;

/// <summary>
/// The thread on which the game runs. Other threads pass their results with <see cref="Post"/>; they are handled at
/// one point of the frame, in the order of their arrival. Code after an <c>await</c> continues in the same way.
/// </summary>
public sealed class GameThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> m_posts = new();
    readonly SemaphoreSlim m_arrived = new(0);
    int m_running;
    int m_begun;

    /// <summary>The number of background jobs without a result. Simulated time stands still until it is 0.</summary>
    public int Running => Volatile.Read(ref m_running);

    /// <summary>A number that rises with every job.</summary>
    internal int Begun => Volatile.Read(ref m_begun);

    public static new GameThread Current =>
        GameHost.Current?.Thread ?? throw new InvalidOperationException("No game is running.");

    public void Post(Action call) => Post(static state => ((Action)state!)(), call);

    public override void Post(SendOrPostCallback call, object? state)
    {
        m_posts.Enqueue((call, state));
        m_arrived.Release();
    }

    public override void Send(SendOrPostCallback call, object? state) =>
        throw new NotSupportedException("Nobody waits for the game thread; post instead.");

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>
    /// Marks a job whose result simulated time waits for. Pair it with <see cref="EndWork"/>, after the result was
    /// posted.
    /// </summary>
    public void BeginWork()
    {
        Interlocked.Increment(ref m_begun);
        Interlocked.Increment(ref m_running);
    }

    public void EndWork()
    {
        Interlocked.Decrement(ref m_running);
        m_arrived.Release();
    }

    /// <summary>
    /// Handles everything that has arrived until now. What these calls post themselves is handled in the next frame.
    /// </summary>
    internal void Drain()
    {
        for (int count = m_posts.Count; count > 0 && m_posts.TryDequeue(out var post); count--)
        {
            try { post.Call(post.State); }
            catch (Exception error) { Log.Error(error, "posted call"); }
        }
    }

    /// <summary>Blocks until every background job has posted its result.</summary>
    internal void WaitForWork(TimeSpan limit)
    {
        long start = Stopwatch.GetTimestamp();
        while (Running > 0)
            if (!Sleep(limit - Stopwatch.GetElapsedTime(start)))
            {
                Log.Warning($"Simulated time goes on although {Running} background jobs still run.");
                return;
            }
    }

    /// <summary>
    /// Blocks until a result is there. False when the time is over, or no job is left that could bring one.
    /// </summary>
    internal bool WaitForResult(TimeSpan limit)
    {
        long start = Stopwatch.GetTimestamp();
        while (m_posts.IsEmpty)
            if (Running == 0 || !Sleep(limit - Stopwatch.GetElapsedTime(start))) return !m_posts.IsEmpty;
        return true;
    }

    /// <summary>Waits until something arrives. False when the time is over.</summary>
    bool Sleep(TimeSpan left)
    {
        int milliseconds = (int)Math.Clamp(left.TotalMilliseconds, 0, 50);
        if (milliseconds > 0) m_arrived.Wait(milliseconds);
        return milliseconds > 0;
    }
}
