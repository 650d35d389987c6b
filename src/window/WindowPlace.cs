using kvo.engine.system;
using kvo.window.devices;
using Microsoft.Xna.Framework;

namespace kvo.window;

/// <summary>
/// Where the window stands. It comes back as the player left it, and is never larger than what its screen has free.
/// </summary>
sealed class WindowPlace(GameWindow window, StoredSettings settings)
{
    /// <summary>The free height that the window's own title takes; nobody tells it before the window shows.</summary>
    const int TitleHeight = 40;

    const int LeastWidth = 320, LeastHeight = 180;

    /// <summary>The dots of an inch where nothing is enlarged.</summary>
    const float UsualDots = 96f;

    enum Mode { Normal, Maximized, FullScreen }

    Mode m_mode = (Mode)settings.Get("windowMode");
    Rectangle m_area;
    bool m_isSettled;

    /// <summary>The area at the start of a window that would like this size.</summary>
    public Rectangle First(int width, int height)
    {
        float size = Enlargement();
        return m_area = Fit(new Rectangle(settings.Get("windowX", int.MinValue), settings.Get("windowY", int.MinValue),
            Math.Max(LeastWidth, settings.Get("windowWidth", (int)(width * size))),
            Math.Max(LeastHeight, settings.Get("windowHeight", (int)(height * size)))), Screens());
    }

    /// <summary>Makes the window as large as it was, once it stands at its first place.</summary>
    public void Restore()
    {
        if (m_mode == Mode.FullScreen) _ = Sdl.SetFullScreen(window.Handle, Sdl.FullScreen);
        else if (m_mode == Mode.Maximized) Sdl.Maximize(window.Handle);
    }

    public void ToggleFullScreen() =>
        _ = Sdl.SetFullScreen(window.Handle, ModeNow == Mode.FullScreen ? 0 : Sdl.FullScreen);

    /// <summary>Notes where the window is. The area of one that fills the screen is the one from before.</summary>
    public void Follow()
    {
        var mode = ModeNow;
        if (mode != m_mode) settings.Set("windowMode", (int)(m_mode = mode));
        if (mode != Mode.Normal || m_area == window.ClientBounds) return;

        if (!m_isSettled)
        {
            // Some systems put the frame where the inside belongs, and the window would sink a little at each start.
            m_isSettled = true;
            window.Position = m_area.Location;
            return;
        }
        m_area = window.ClientBounds;
        settings.Set("windowX", m_area.X);
        settings.Set("windowY", m_area.Y);
        settings.Set("windowWidth", m_area.Width);
        settings.Set("windowHeight", m_area.Height);
    }

    /// <summary>
    /// Fits a window to the free area of the screen that shows most of it; the first screen has those that none shows.
    /// One that is too large gets smaller and keeps its shape.
    /// </summary>
    internal static Rectangle Fit(Rectangle wanted, IReadOnlyList<Rectangle> screens)
    {
        if (screens.Count == 0) return wanted;

        var screen = screens.MaxBy(free => Shown(wanted, free));
        bool isShown = Shown(wanted, screen) > 0;
        float scale = Math.Min(1f, Math.Min((float)screen.Width / wanted.Width, (float)screen.Height / wanted.Height));
        int width = (int)(wanted.Width * scale), height = (int)(wanted.Height * scale);
        int right = screen.Right - width, bottom = screen.Bottom - height;
        return isShown
            ? new Rectangle(Math.Clamp(wanted.X, screen.X, right), Math.Clamp(wanted.Y, screen.Y, bottom), width,
                height)
            : new Rectangle((screen.X + right) / 2, (screen.Y + bottom) / 2, width, height);
    }

    static long Shown(Rectangle window, Rectangle screen)
    {
        long width = Math.Min((long)window.X + window.Width, screen.Right) - Math.Max(window.X, screen.X);
        long height = Math.Min((long)window.Y + window.Height, screen.Bottom) - Math.Max(window.Y, screen.Y);
        return Math.Max(0, width) * Math.Max(0, height);
    }

    Mode ModeNow
    {
        get
        {
            uint state = Sdl.GetWindowState(window.Handle);
            return (state & Sdl.FullScreen) == Sdl.FullScreen ? Mode.FullScreen
                : (state & Sdl.Maximized) != 0 ? Mode.Maximized : Mode.Normal;
        }
    }

    /// <summary>
    /// By how much the player has everything enlarged. Only Windows leaves it to the window; the others do it themselves.
    /// </summary>
    static unsafe float Enlargement()
    {
        float dots;
        return OperatingSystem.IsWindows() && Sdl.GetDots(0, &dots, null, null) == 0 ? dots / UsualDots : 1f;
    }

    /// <summary>What each screen has free for the inside of a window.</summary>
    static unsafe List<Rectangle> Screens()
    {
        var screens = new List<Rectangle>();
        for (int i = 0; i < Sdl.CountScreens(); i++)
        {
            Sdl.Area free;
            if (Sdl.GetFreeArea(i, &free) == 0 && free.Height > TitleHeight && free.Width > 0)
                screens.Add(new Rectangle(free.X, free.Y + TitleHeight, free.Width, free.Height - TitleHeight));
        }
        return screens;
    }
}
