using kvo.engine.system;
using kvo.window.devices;
using Microsoft.Xna.Framework;

namespace kvo.window;

/// <summary>
/// The place of the window. It opens where the player left it, and is never larger than the free area of its screen.
/// </summary>
sealed class WindowPlace(GameWindow window, StoredSettings settings)
{
    /// <summary>
    /// The height of the window's own title. The system doesn't report it before the window is open.
    /// </summary>
    const int TitleHeight = 40;

    const int LeastWidth = 320, LeastHeight = 180;

    /// <summary>The dots per inch of a screen on which nothing is enlarged.</summary>
    const float UsualDots = 96f;

    enum Mode { Normal, Maximized, FullScreen }

    Mode m_mode = (Mode)settings.Get("windowMode");
    Rectangle m_area;
    bool m_isSettled;

    /// <summary>
    /// Whether the window was maximized before it filled the screen. Some systems forget that.
    /// </summary>
    bool m_wasMaximized;

    /// <summary>The area for a new window that wants this size.</summary>
    public Rectangle First(int width, int height)
    {
        float size = Enlargement();
        return m_area = Fit(new Rectangle(settings.Get("windowX", int.MinValue), settings.Get("windowY", int.MinValue),
            Math.Max(LeastWidth, settings.Get("windowWidth", (int)(width * size))),
            Math.Max(LeastHeight, settings.Get("windowHeight", (int)(height * size)))), Screens());
    }

    /// <summary>Restores the window's last size, after it has been placed.</summary>
    public void Restore()
    {
        if (m_mode == Mode.FullScreen) _ = Sdl.SetFullScreen(window.Handle, Sdl.FullScreen);
        else if (m_mode == Mode.Maximized) Sdl.Maximize(window.Handle);
    }

    public void ToggleFullScreen()
    {
        var mode = ModeNow;
        _ = Sdl.SetFullScreen(window.Handle, mode == Mode.FullScreen ? 0 : Sdl.FullScreen);
        if (mode != Mode.FullScreen) m_wasMaximized = mode == Mode.Maximized;
        else if (m_wasMaximized) Sdl.Maximize(window.Handle);
    }

    /// <summary>Remembers where the window is. While it fills the screen, the previous area is kept.</summary>
    public void Follow()
    {
        var mode = ModeNow;
        if (mode != m_mode) settings.Set("windowMode", (int)(m_mode = mode));
        if (mode != Mode.Normal || m_area == window.ClientBounds) return;

        if (!m_isSettled)
        {
            // Some systems use the place of the inside for the frame, so that the window would move down a little at
            // each start.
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
    /// Fits a window into the free area of the screen that shows most of it, or of the first screen if none does. A
    /// window that is too large becomes smaller and keeps its proportions.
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
    /// How much the player has enlarged everything. Only on Windows the window has to do that by itself.
    /// </summary>
    static unsafe float Enlargement()
    {
        float dots;
        return OperatingSystem.IsWindows() && Sdl.GetDots(0, &dots, null, null) == 0 ? dots / UsualDots : 1f;
    }

    /// <summary>The free area of each screen for the inside of a window.</summary>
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
