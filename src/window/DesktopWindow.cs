using System.Diagnostics;
using kvo.engine.driver;
using kvo.engine.system;
using kvo.window.devices;
using kvo.window.drawing;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window;

/// <summary>
/// The game in a window of the desktop. It runs thirty logic frames a second whatever the monitor does, shows as many
/// pictures as the monitor can, and connects mouse, keyboard and sound.
/// </summary>
public sealed class DesktopWindow : Game
{
    /// <summary>
    /// For how many frames the size of the window has to stay the same before letters are drawn for it.
    /// </summary>
    const int RestingFrames = 6;

    /// <summary>The time that is left free before each picture, so that it isn't late.</summary>
    static readonly TimeSpan Reserve = TimeSpan.FromMilliseconds(3);

    /// <summary>Without a monitor to wait for, more pictures than this would only keep the machine busy.</summary>
    static readonly TimeSpan ShortestPicture = TimeSpan.FromSeconds(1.0 / 240);

    readonly GameHost m_host;
    readonly ScreenArea m_area;
    readonly GraphicsDeviceManager m_graphics;
    WindowPlace? m_place;
    Painter m_painter = null!;
    WindowInput m_input = null!;
    SoundDevice m_sound = null!;
    ScreenCapture m_capture = null!;
    readonly SpareMemory m_spareMemory = new();
    readonly FramePace m_pace = new();
    WindowScript? m_script;
    long m_frameStart;
    TimeSpan m_pictureTime;
    int m_resting;

    /// <summary>Whether the window is hidden. Nothing is drawn then, but the game continues.</summary>
    bool m_isMinimized;

    static DesktopWindow()
    {
        NativeHeap.Prepare();
        // The graphics package opens its own sound device, which isn't used here.
        NativeEnvironment.Set("ALSOFT_DRIVERS", "null");
        // Where Windows enlarges programs, it would enlarge the finished picture and blur it.
        NativeEnvironment.Set("SDL_WINDOWS_DPI_AWARENESS", "permonitorv2");
        WindowInput.Prepare();
    }

    public DesktopWindow(GameHost host, string title, int width = 1280, int height = 720)
    {
        m_host = host;
        m_area = new ScreenArea(width, height);
        engine.drawing.Screen.Resize(width, height);
        m_graphics = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
        };
        IsFixedTimeStep = false;
        TargetElapsedTime = TimeSpan.FromSeconds(1.0 / Clock.FramesPerSecond);
        MaxElapsedTime = TimeSpan.FromSeconds((double)FramePace.MostFrames / Clock.FramesPerSecond);
        // The game continues at full speed in the background.
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
        Window.Title = title;
    }

    /// <summary>
    /// Runs a script that controls the game, and then closes the window. Exceptions of the script are thrown here.
    /// </summary>
    public void Run(Action<Driver> script)
    {
        // A script should see whole frames only.
        IsFixedTimeStep = true;
        using (m_script = new WindowScript(m_host, script, file => m_capture.Save(file))) Run();
        m_script.ThrowFailure();
    }

    protected override void LoadContent()
    {
        // A script expects a certain size of the window.
        if (m_script == null) Place();
        m_painter = new Painter(GraphicsDevice);
        m_host.Drawing.List.HasLateTextures = true;
        m_input = new WindowInput(m_host.Pointers.Queue, m_area);
        m_input.Minimized += isMinimized => m_isMinimized = isMinimized;
        m_input.Minimized += isMinimized => m_host.Thread.Post(() => m_host.ReportPause(isMinimized));
        m_input.FocusChanged += isInFront => m_host.Sound.IsHushed = !isInFront;
        m_input.FocusChanged += isInFront => m_host.Thread.Post(() => m_host.ReportFocus(isInFront));
        m_input.FullScreenToggled += () => m_host.Thread.Post(ToggleFullScreen);
        m_sound = new SoundDevice(m_host.Sound);
        Clipboard.Device = static text => Sdl.SetClipboardText(text);
        Clipboard.Source = Sdl.ReadClipboard;
        m_host.Drawing.IsWatched = true;
        m_host.Drawing.ScreenCapture = m_capture = new ScreenCapture(GraphicsDevice, m_painter, m_host.Drawing);
        Window.ClientSizeChanged += (_, _) => m_resting = 0;
    }

    protected override void Draw(GameTime gameTime)
    {
        m_frameStart = Stopwatch.GetTimestamp();
        m_pictureTime = gameTime.ElapsedGameTime;
        int due = m_pace.Advance(gameTime.ElapsedGameTime);
        if (due > 0)
        {
            m_host.Frame(due);
            m_script?.Turn();
        }
        if (m_host.IsQuitting || m_script is { IsDone: true })
        {
            Exit();
            return;
        }
        m_input.Follow(m_host.Keyboard);
        if (m_isMinimized) return;

        FollowSize();
        var list = m_host.Drawing.List;
        list.ShowBetween(m_script == null ? m_pace.Share : 1f);
        m_painter.Paint(list, list.View, null, m_area.Area);
    }

    protected override void EndDraw()
    {
        // Showing a picture waits for the monitor, so loaded data is handled before. The last picture may have been
        // late: if loads took all of its time, the next ones would be as late, until everything is loaded.
        var untilNext = IsFixedTimeStep || m_pictureTime > TargetElapsedTime ? TargetElapsedTime : m_pictureTime;
        m_host.FollowLoads(untilNext - Reserve - Stopwatch.GetElapsedTime(m_frameStart));
        if (!m_isMinimized) base.EndDraw();
        m_spareMemory.Follow(m_host.IsInMotion || m_host.Pointers.IsAnyDown || m_host.Keyboard.IsAnyHeld);
        var rest = (m_isMinimized ? TargetElapsedTime : ShortestPicture) - Stopwatch.GetElapsedTime(m_frameStart);
        if (!IsFixedTimeStep && rest > TimeSpan.Zero) Thread.Sleep(rest);
    }

    protected override void OnExiting(object sender, ExitingEventArgs args)
    {
        // When the game itself or a script ends, the player isn't asked.
        args.Cancel = !m_host.IsQuitting && m_script is not { IsDone: true } && !m_host.ReportClosing();
        base.OnExiting(sender, args);
    }

    /// <summary>
    /// Closes the window. If the sound device is stuck, the end of the process does that, because the library would
    /// wait for the device without end. The game couldn't be started again then, and its settings wouldn't be stored.
    /// </summary>
    protected override void Dispose(bool disposing)
    {
        if (m_sound is not { IsStuck: true }) base.Dispose(disposing);
    }

    protected override void UnloadContent()
    {
        m_input.Dispose();
        m_sound.Dispose();
        m_host.Drawing.ScreenCapture = null;
        m_painter.Dispose();
    }

    void Place()
    {
        m_place = new WindowPlace(Window, m_host.Settings);
        var area = m_place.First(m_graphics.PreferredBackBufferWidth, m_graphics.PreferredBackBufferHeight);
        m_graphics.PreferredBackBufferWidth = area.Width;
        m_graphics.PreferredBackBufferHeight = area.Height;
        m_graphics.ApplyChanges();
        Window.Position = area.Location;
        m_place.Restore();
    }

    void ToggleFullScreen()
    {
        m_place?.ToggleFullScreen();
        // The new size is reported a little later. Until then the old one must not count as the window's own.
        m_resting = 0;
    }

    void FollowSize()
    {
        var size = Window.ClientBounds;
        m_area.Fit(size.Width, size.Height);
        if (++m_resting == RestingFrames) engine.drawing.Screen.Resize(m_area.Area.Width, m_area.Area.Height);
        if (m_resting >= RestingFrames) m_place?.Follow();
    }
}
