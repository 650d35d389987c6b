using System.Diagnostics;
using kvo.engine.driver;
using kvo.engine.system;
using kvo.window.devices;
using kvo.window.drawing;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window;

/// <summary>
/// The game in a window of the desktop: thirty logic frames a second whatever the monitor does, what they show, and
/// mouse, keyboard and sound.
/// </summary>
public sealed class DesktopWindow : Game
{
    const int MostFrames = 10;

    /// <summary>The frames for which the size of the window must rest before letters are drawn anew for it.</summary>
    const int RestingFrames = 6;

    /// <summary>The time that is left free before each frame, so that it isn't late.</summary>
    static readonly TimeSpan Reserve = TimeSpan.FromMilliseconds(3);

    readonly GameHost m_host;
    readonly ScreenArea m_area;
    Painter m_painter = null!;
    WindowInput m_input = null!;
    SoundDevice m_sound = null!;
    ScreenCapture m_capture = null!;
    WindowScript? m_script;
    long m_frameStart;
    int m_dueFrames;
    int m_resting;

    // The graphics package opens a sound device of its own, which nobody here uses.
    static DesktopWindow() => NativeEnvironment.Set("ALSOFT_DRIVERS", "null");

    public DesktopWindow(GameHost host, string title, int width = 1280, int height = 720)
    {
        m_host = host;
        m_area = new ScreenArea(width, height);
        engine.drawing.Screen.Resize(width, height);
        _ = new GraphicsDeviceManager(this)
        {
            GraphicsProfile = GraphicsProfile.HiDef,
            PreferredBackBufferWidth = width,
            PreferredBackBufferHeight = height,
            PreferredDepthStencilFormat = DepthFormat.Depth24Stencil8,
        };
        TargetElapsedTime = TimeSpan.FromSeconds(1.0 / Clock.FramesPerSecond);
        MaxElapsedTime = TimeSpan.FromSeconds((double)MostFrames / Clock.FramesPerSecond);
        // The game goes on in the background at full speed.
        InactiveSleepTime = TimeSpan.Zero;
        IsMouseVisible = true;
        Window.AllowUserResizing = true;
        Window.Title = title;
    }

    /// <summary>
    /// Plays a script with the game's own eyes and hands, then closes. What the script throws comes out here.
    /// </summary>
    public void Run(Action<Driver> script)
    {
        using (m_script = new WindowScript(m_host, script, file => m_capture.Save(file))) Run();
        m_script.ThrowFailure();
    }

    protected override void LoadContent()
    {
        m_painter = new Painter(GraphicsDevice);
        m_input = new WindowInput(m_host.Pointers.Queue, m_area);
        m_input.Minimized += isMinimized => m_host.Thread.Post(() => m_host.ReportPause(isMinimized));
        m_sound = new SoundDevice(m_host.Sound);
        Clipboard.Device = static text => Sdl.SetClipboardText(text);
        m_host.Drawing.IsWatched = true;
        m_host.Drawing.ScreenCapture = m_capture = new ScreenCapture(GraphicsDevice, m_painter, m_host.Drawing);
        Window.ClientSizeChanged += (_, _) => m_resting = 0;
    }

    /// <summary>Called once for each thirtieth of a second, several times in a row after a stall.</summary>
    protected override void Update(GameTime gameTime) => m_dueFrames++;

    protected override void Draw(GameTime gameTime)
    {
        m_frameStart = Stopwatch.GetTimestamp();
        m_host.Frame(Math.Clamp(m_dueFrames, 1, MostFrames));
        m_dueFrames = 0;
        m_script?.Turn();
        if (m_host.IsQuitting || m_script is { IsDone: true })
        {
            Exit();
            return;
        }
        m_input.Follow(m_host.Keyboard.TextArea);
        FollowSize();
        m_painter.Paint(m_host.Drawing.List, Camera.MainView, null, m_area.Area);
    }

    protected override void EndDraw()
    {
        base.EndDraw();
        m_host.FollowLoads(TargetElapsedTime - Reserve - Stopwatch.GetElapsedTime(m_frameStart));
    }

    protected override void UnloadContent()
    {
        m_input.Dispose();
        m_sound.Dispose();
        m_host.Drawing.ScreenCapture = null;
        m_painter.Dispose();
    }

    void FollowSize()
    {
        var size = Window.ClientBounds;
        m_area.Fit(size.Width, size.Height);
        if (++m_resting == RestingFrames) engine.drawing.Screen.Resize(m_area.Area.Width, m_area.Area.Height);
    }
}
