using System.Diagnostics;

namespace kvo.window;

/// <summary>
/// Gives the memory of old pictures and music back to the system. That stops the game for about 20 ms, so it waits for
/// a moment in which the player only looks on.
/// </summary>
sealed class SpareMemory
{
    /// <summary>How many bytes the game allocates before it is worth a pause.</summary>
    const long Worthwhile = 32 * 1024 * 1024;

    static readonly TimeSpan Calm = TimeSpan.FromSeconds(3);

    long m_lastTouch = Stopwatch.GetTimestamp();
    long m_known = GC.GetTotalAllocatedBytes();

    /// <summary>Called once per frame.</summary>
    public void Follow(bool isTouched)
    {
        if (isTouched) m_lastTouch = Stopwatch.GetTimestamp();
        if (GC.GetTotalAllocatedBytes() - m_known < Worthwhile || Stopwatch.GetElapsedTime(m_lastTouch) < Calm) return;

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        m_known = GC.GetTotalAllocatedBytes();
    }
}
