/*
 * Advances the work items of R3 streams once per Tick and drops those whose MoveNext returns false
 * or throws.
 */
using R3;

namespace kvo.engine.loop;

/// <summary>Streams tick once a frame, with the routines.</summary>
public sealed class GameFrameProvider : FrameProvider
{
    readonly List<IFrameRunnerWorkItem> m_items = [];

    public override long GetFrameCount() => Clock.Frame;

    public override void Register(IFrameRunnerWorkItem callback) => m_items.Add(callback);

    internal void Tick()
    {
        // Items registered during the loop lie beyond this count, so they survive RemoveRange and
        // first run in the next tick.
        int count = m_items.Count;
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            var item = m_items[i];
            if (Moves(item)) m_items[kept++] = item;
        }
        m_items.RemoveRange(kept, count - kept);
    }

    static bool Moves(IFrameRunnerWorkItem item)
    {
        try { return item.MoveNext(Clock.Frame); }
        catch (Exception error)
        {
            Log.Error(error, "stream");
            return false;
        }
    }
}
