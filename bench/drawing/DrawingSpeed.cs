/*
 * Draws the same moving sprites through the engine's drawing list and through a bare SpriteBatch,
 * into one render target, and compares the times. DrawList and DrawBare each draw ten frames a
 * round, take their positions from PlaceOf and end with WaitForDevice, so that both do equal work.
 * Run divides the times by the number of frames and also reports the ratio of the two and what the
 * list allocates.
 */
using kvo.window;
using kvo.window.drawing;
using Microsoft.Xna.Framework.Graphics;
using DeviceColor = Microsoft.Xna.Framework.Color;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.bench.drawing;

/// <summary>5,000 moving sprites: compares the engine's list with plain sprite batches on the same device.</summary>
sealed class DrawingSpeed : Measurement
{
    const int Count = 5000;
    const int Frames = 10;
    const int Side = 16;

    readonly DeviceColor[] m_pixel = new DeviceColor[1];
    /// <summary>
    /// Both ways of drawing advance this, so the sprites move in each frame and the list can't be
    /// measured on an unchanged scene.
    /// </summary>
    int m_frame;

    public override IEnumerable<Result> Run()
    {
        using var host = new GameHost();
        var device = Studio.Device;
        using var target = new RenderTarget2D(device, Screen.Width, Screen.Height, false, SurfaceFormat.Color,
            DepthFormat.Depth24Stencil8);
        // The shared painter still has the pictures of earlier measurements.
        using var painter = new Painter(device);
        // Four bytes for each of 16 by 16 pixels make 1024. Both textures get the same ones.
        var pixels = new byte[Side * Side * 4];
        Array.Fill(pixels, (byte)200);
        var views = AddViews(Sprite.Of(new Texture("dot", Side, Side, pixels)));

        double listed = Fastest(() => DrawList(host, painter, target, views));
        using var batch = new SpriteBatch(device);
        using var texture = new Texture2D(device, Side, Side);
        texture.SetData(pixels);
        double bare = Fastest(() => DrawBare(device, batch, texture, target));
        yield return new Result("bare sprite batches", bare / Frames * 1000, "ms a frame");
        yield return new Result("drawing list", listed / Frames * 1000, "ms a frame");
        // If bare batches took 7 ms and the list 8.75 ms, this would be 0.8, so a higher value
        // means a faster list.
        yield return new Result("rate of the list, bare batches being 1", bare / listed, "", Least: 0.7);
        // Only building the list is counted here, with sprites at rest and without painting.
        yield return new Result("allocated for a frame", Allocated(() => host.Drawing.Redraw()), "bytes", Most: 0);
    }

    static List<SpriteView> AddViews(Sprite sprite)
    {
        var views = new List<SpriteView>();
        for (int i = 0; i < Count; i++)
        {
            var view = new SceneObject("Sprite").Add<SpriteView>();
            view.Sprite = sprite;
            views.Add(view);
        }
        return views;
    }

    void DrawList(GameHost host, Painter painter, RenderTarget2D target, List<SpriteView> views)
    {
        for (int frame = 0; frame < Frames; frame++)
        {
            m_frame++;
            for (int i = 0; i < Count; i++)
            {
                var (x, y) = PlaceOf(i);
                // Turns pixels from the top left into units around the centre, 100 pixels being
                // one unit, with y pointing up. Pixel (1140, 345) becomes (5, 0.15).
                views[i].Place.LocalPosition = new Vector3(x / 100f - 6.4f, 3.6f - y / 100f, 0f);
            }
            host.Drawing.Redraw();
            painter.Paint(host.Drawing.List, Camera.MainView, target, target.Bounds);
        }
        WaitForDevice(target);
    }

    void DrawBare(GraphicsDevice device, SpriteBatch batch, Texture2D texture, RenderTarget2D target)
    {
        for (int frame = 0; frame < Frames; frame++)
        {
            m_frame++;
            device.SetRenderTarget(target);
            device.Clear(DeviceColor.Black);
            batch.Begin();
            for (int i = 0; i < Count; i++)
            {
                var (x, y) = PlaceOf(i);
                // SpriteBatch places the top left corner, so half a side is taken off to centre
                // the sprite on its position.
                batch.Draw(texture, new Microsoft.Xna.Framework.Vector2(x - Side / 2, y - Side / 2), DeviceColor.White);
            }
            batch.End();
        }
        WaitForDevice(target);
    }

    (float X, float Y) PlaceOf(int i) => (i * 37 % 1280, (i * 61 + m_frame) % 720);

    /// <summary>
    /// Reading a pixel back returns only when the device has drawn everything before it, so the
    /// time includes the drawing itself.
    /// </summary>
    void WaitForDevice(RenderTarget2D target) => target.GetData(0, new(0, 0, 1, 1), m_pixel, 0, 1);
}
