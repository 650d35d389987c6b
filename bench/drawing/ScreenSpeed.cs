/*
 * Times the drawing of 1,000 pictures, each paired with a label, into an off-screen target. Run
 * lays the scene out with one frame before the timing, so the repeated step covers only rebuilding
 * the drawing list, painting it and reading a pixel back. The call count comes from the same
 * painter, so it has to be read after the timed rounds.
 */
using kvo.engine.text;
using kvo.engine.ui;
using kvo.window;
using kvo.window.drawing;
using kvo.window.text;
using Microsoft.Xna.Framework.Graphics;

namespace kvo.bench.drawing;

/// <summary>
/// A full screen of small pictures with labels between them. Letters and pictures must not need a call each.
/// </summary>
sealed class ScreenSpeed : Measurement
{
    /// <summary>
    /// Counts pairs: the loop adds one node for the picture and one for the label, which makes the
    /// 2,000 of the result.
    /// </summary>
    const int Nodes = 1000;

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost { TextShaper = new TextShaper() };
        new SceneObject("Camera").Add<Camera>();
        var canvas = new SceneObject("Canvas");
        canvas.Place.HasRect = true;
        canvas.Add<Canvas>();
        var pixels = new byte[64 * 64 * 4];
        Array.Fill(pixels, (byte)180);
        var sprite = Sprite.Of(new kvo.engine.drawing.Texture("dot", 64, 64, pixels));
        for (int i = 0; i < Nodes; i++)
        {
            Add(canvas, i).Add<ImageView>().Sprite = sprite;
            var label = Add(canvas, i).Add<TextLabel>();
            label.Text = $"{i}";
            label.Size = 16f;
        }
        host.Frame();

        using var target = new RenderTarget2D(Studio.Device, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
        // The shared painter still has the pictures of earlier measurements.
        using var painter = new Painter(Studio.Device);
        var pixel = new Microsoft.Xna.Framework.Color[1];
        double drawn = Fastest(() =>
        {
            host.Drawing.Redraw();
            painter.Paint(host.Drawing.List, Camera.MainView, target, target.Bounds);
            // Reading a pixel back makes the CPU wait for the GPU, so the time includes the
            // drawing itself and not just handing over the commands.
            target.GetData(0, new(0, 0, 1, 1), pixel, 0, 1);
        });
        yield return new Result("2,000 nodes, labels between pictures", drawn * 1000, "ms");
        yield return new Result("calls", painter.Calls, "", Most: 3);
    }

    static SceneObject Add(SceneObject parent, int i)
    {
        var node = new SceneObject("Node", parent);
        node.Place.HasRect = true;
        node.Place.SizeDelta = new Vector2(36f, 20f);
        // Integer division gives the row and the remainder the column of a grid 32 wide. For
        // example, i = 33 is column 1, row 1, at (-561, -318).
        node.Place.AnchoredPosition = new Vector2(i % 32 * 39f - 600f, i / 32 * 22f - 340f);
        return node;
    }
}
