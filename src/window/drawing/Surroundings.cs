using Microsoft.Xna.Framework.Graphics;
using BlendState = Microsoft.Xna.Framework.Graphics.BlendState;
using DeviceColor = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window.drawing;

/// <summary>
/// Fills a window of another shape beside the game: the picture continues there, mirrored at the edges, blurred and a
/// little darker.
/// </summary>
sealed class Surroundings : IDisposable
{
    const int Width = 320, Height = 180;

    /// <summary>How often the picture is halved and doubled again, which softens it.</summary>
    const int Halvings = 4;

    static readonly DeviceColor Dim = new(150, 156, 186);

    readonly GraphicsDevice m_device;
    readonly SpriteBatch m_batch;
    readonly RenderTarget2D[] m_pictures;

    public Surroundings(GraphicsDevice device)
    {
        m_device = device;
        m_batch = new SpriteBatch(device);
        m_pictures = [.. Enumerable.Range(0, Halvings + 1).Select(i => new RenderTarget2D(device, Width >> i,
            Height >> i, false, SurfaceFormat.Color, i == 0 ? DepthFormat.Depth24Stencil8 : DepthFormat.None))];
    }

    /// <summary>Where the game has to be painted, small, before its surroundings can be shown.</summary>
    public RenderTarget2D Picture => m_pictures[0];

    public void Soften()
    {
        for (int i = 0; i < Halvings; i++) Copy(m_pictures[i], m_pictures[i + 1]);
        for (int i = Halvings; i > 1; i--) Copy(m_pictures[i], m_pictures[i - 1]);
    }

    /// <summary>
    /// Fills the window on both sides of the game. A screen that stands upright needs two pictures on each side.
    /// </summary>
    public void Show(Rectangle area)
    {
        bool isBeside = area.X > 0;
        int x = isBeside ? area.Width : 0, y = isBeside ? 0 : area.Height;
        var mirrored = isBeside ? SpriteEffects.FlipHorizontally : SpriteEffects.FlipVertically;
        m_batch.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.LinearClamp);
        foreach (int side in (ReadOnlySpan<int>)[-2, -1, 1, 2])
            m_batch.Draw(m_pictures[1],
                new Rectangle(area.X + side * x, area.Y + side * y, area.Width, area.Height), null, Dim, 0f, default,
                side % 2 == 0 ? SpriteEffects.None : mirrored, 0f);
        m_batch.End();
    }

    public void Dispose()
    {
        m_batch.Dispose();
        foreach (var picture in m_pictures) picture.Dispose();
    }

    void Copy(Texture2D from, RenderTarget2D to)
    {
        m_device.SetRenderTarget(to);
        m_batch.Begin(SpriteSortMode.Deferred, BlendState.Opaque, SamplerState.LinearClamp);
        m_batch.Draw(from, to.Bounds, DeviceColor.White);
        m_batch.End();
    }
}
