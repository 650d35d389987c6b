using System.Collections.Concurrent;

namespace kvo.engine.bundles;

/// <summary>
/// Pages that were unpacked but not drawn yet. They are unpacked together with their bundle, because otherwise pictures
/// would be missing in the first frame of a screen. Some are never drawn, for example sample pictures in templates, so
/// the pixels of large pages are dropped after a while.
/// </summary>
sealed class UnseenPages
{
    const int Patience = 10 * Clock.FramesPerSecond;

    /// <summary>Smaller pages need so little memory that they are kept.</summary>
    const int SmallestSide = 1024;

    readonly ConcurrentQueue<(Texture Page, long Frame)> m_pages = [];

    /// <summary>Adds a new page, from any thread. Without a window, pages are unpacked only for screenshots.</summary>
    public void Add(Texture page)
    {
        if (GameHost.Current?.Options.IsHeadless ?? true) return;

        page.FetchPixels();
        if (Math.Max(page.Width, page.Height) >= SmallestSide) m_pages.Enqueue((page, Clock.Frame));
    }

    public void DropOld()
    {
        while (m_pages.TryPeek(out var oldest) && Clock.Frame - oldest.Frame > Patience)
        {
            m_pages.TryDequeue(out _);
            oldest.Page.DropPixels();
        }
    }
}
