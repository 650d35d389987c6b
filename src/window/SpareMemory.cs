using System.Diagnostics;
using kvo.window.devices;

namespace kvo.window;

/// <summary>
/// Gives the memory of old pictures and music back to the system. That stops the game for some hundredths of a second,
/// so it waits for a moment in which nobody notices.
/// </summary>
sealed class SpareMemory
{
    /// <summary>How many bytes the game allocates before it is worth a pause.</summary>
    const long Worthwhile = 32 * 1024 * 1024;

    static readonly TimeSpan Calm = TimeSpan.FromSeconds(3);

    long m_lastMotion = Stopwatch.GetTimestamp();
    long m_known = GC.GetTotalAllocatedBytes();

    /// <summary>Called once per frame.</summary>
    /// <param name="isInMotion">Whether the player is doing something, or would see the picture stand still.</param>
    public void Follow(bool isInMotion)
    {
        if (isInMotion) m_lastMotion = Stopwatch.GetTimestamp();
        if (GC.GetTotalAllocatedBytes() - m_known < Worthwhile || Stopwatch.GetElapsedTime(m_lastMotion) < Calm) return;

        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.Trim();
        m_known = GC.GetTotalAllocatedBytes();
    }
}
