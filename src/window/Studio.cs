using kvo.window.devices;
using kvo.window.drawing;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.window;

/// <summary>Takes pictures of the running game without a display.</summary>
public sealed class Studio : IDisposable
{
    readonly OffscreenGame m_game;
    readonly Painter m_painter;

    public Studio()
    {
        NativeEnvironment.Set("SDL_VIDEODRIVER", "offscreen");
        m_game = new OffscreenGame();
        m_game.RunOneFrame();
        m_painter = new Painter(m_game.GraphicsDevice) { Textures = { IsPatient = true } };
    }

    /// <summary>What the game shows at this moment, as a PNG file in the size of the <see cref="Screen"/>.</summary>
    public void TakePicture(GameHost host, Stream file)
    {
        host.Drawing.Redraw();
        using var target = new RenderTarget2D(m_game.GraphicsDevice, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
        m_painter.Paint(host.Drawing.List, Camera.MainView, target, target.Bounds);
        m_game.GraphicsDevice.SetRenderTarget(null);
        target.SaveAsPng(file, target.Width, target.Height);
    }

    public void Dispose()
    {
        m_painter.Dispose();
        m_game.Dispose();
    }

    sealed class OffscreenGame : Microsoft.Xna.Framework.Game
    {
        public OffscreenGame() =>
            _ = new Microsoft.Xna.Framework.GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };
    }
}
