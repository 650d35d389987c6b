using kvo.engine.formats;
using kvo.engine.numbers;
using kvo.engine.system;
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>
/// Draws the frame once more, outside of the window. So the picture is right even if something covers the window, or
/// if there is none.
/// </summary>
sealed class ScreenCapture(GraphicsDevice device, Painter painter, DrawSystem drawing) : IScreenCapture
{
    static readonly string Beside = $".{Environment.ProcessId}.new";

    public Texture Capture(Rect area)
    {
        using var target = Paint();
        var wanted = Rectangle.Intersect(target.Bounds,
            new Rectangle((int)area.X, Screen.Height - (int)area.Top, Math.Max(1, (int)area.Width),
                Math.Max(1, (int)area.Height)));
        if (wanted.IsEmpty) return new Texture("screen", 1, 1, new byte[4]);

        var pixels = new byte[wanted.Width * wanted.Height * 4];
        target.GetData(0, wanted, pixels, 0, pixels.Length);
        return new Texture("screen", wanted.Width, wanted.Height, pixels);
    }

    /// <summary>Saves the whole screen as a PNG file. Several programs may save the same file at once.</summary>
    public void Save(string path)
    {
        using var target = Paint();
        byte[] pixels = new byte[target.Width * target.Height * 4];
        target.GetData(pixels);
        AtomicFile.Write(path, PictureFile.Write(target.Width, target.Height, pixels), Beside);
    }

    RenderTarget2D Paint()
    {
        drawing.Redraw();
        bool wasPatient = painter.Textures.IsPatient;
        painter.Textures.IsPatient = true;
        var target = new RenderTarget2D(device, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
        painter.Paint(drawing.List, Camera.MainView, target, target.Bounds);
        device.SetRenderTarget(null);
        painter.Textures.IsPatient = wasPatient;
        return target;
    }
}
