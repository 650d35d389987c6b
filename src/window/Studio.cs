using kvo.window.devices;
using kvo.window.drawing;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window;

/// <summary>Takes pictures of the running game without a display.</summary>
public sealed class Studio : IDisposable
{
    // The only graphics device of the process. Textures that aren't unloaded stay on it.
    static readonly Lazy<OffscreenGame> Game = new(OffscreenGame.Open);
    static readonly Lazy<Painter> SharedPainter = new(static () => new Painter(Device));

    readonly ScreenCapture m_capture;
    readonly GameHost m_host;

    public Studio(GameHost host)
    {
        m_host = host;
        m_capture = new ScreenCapture(Device, Painter, host.Drawing);
        host.Drawing.ScreenCapture = m_capture;
    }

    internal static GraphicsDevice Device => Game.Value.GraphicsDevice;
    internal static Painter Painter => SharedPainter.Value;

    /// <summary>
    /// Saves what the game shows at this moment as a PNG file in the size of the <see cref="Screen"/>.
    /// </summary>
    public void TakePicture(string path)
    {
        m_capture.Save(path);
        LetGo();
    }

    public void Dispose()
    {
        m_host.Drawing.ScreenCapture = null;
        LetGo();
    }

    /// <summary>
    /// The device releases unused textures when it shows a frame. That never happens here, so it is done explicitly.
    /// </summary>
    static void LetGo()
    {
        Device.SetRenderTarget(null);
        Device.Present();
    }

    sealed class OffscreenGame : Microsoft.Xna.Framework.Game
    {
        OffscreenGame() =>
            _ = new Microsoft.Xna.Framework.GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };

        public static OffscreenGame Open()
        {
            NativeHeap.Prepare();
            // Only this system can draw without a display. The others hide their window.
            if (OperatingSystem.IsLinux()) NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
            NativeEnvironment.Set("ALSOFT_DRIVERS", "null");
            var game = new OffscreenGame();
            game.RunOneFrame();
            return game;
        }
    }
}
