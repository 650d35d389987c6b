using kvo.window.devices;
using kvo.window.drawing;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window;

/// <summary>Takes pictures of the running game without a display.</summary>
public sealed class Studio : IDisposable
{
    readonly OffscreenGame m_game;
    readonly Painter m_painter;
    readonly ScreenCapture m_capture;
    readonly GameHost m_host;

    public Studio(GameHost host)
    {
        NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        NativeEnvironment.Set("ALSOFT_DRIVERS", "null");
        m_host = host;
        m_game = new OffscreenGame();
        m_game.RunOneFrame();
        m_painter = new Painter(m_game.GraphicsDevice);
        m_capture = new ScreenCapture(m_game.GraphicsDevice, m_painter, host.Drawing);
        host.Drawing.ScreenCapture = m_capture;
    }

    /// <summary>What the game shows at this moment, as a PNG file in the size of the <see cref="Screen"/>.</summary>
    public void TakePicture(string path)
    {
        if (Path.GetDirectoryName(path) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        m_capture.Save(file);
    }

    public void Dispose()
    {
        m_host.Drawing.ScreenCapture = null;
        m_painter.Dispose();
        m_game.Dispose();
    }

    sealed class OffscreenGame : Microsoft.Xna.Framework.Game
    {
        public OffscreenGame() =>
            _ = new Microsoft.Xna.Framework.GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };
    }
}
