/*
 * Poses a figure with the engine's skeleton view and copies the resulting quads to a sheet with
 * Skia. For each moment the view fills the draw list, and each quad is then matched with its
 * texture and drawn as a transformed image. The view, the list and the images are reused between
 * calls, so a stage serves one call at a time and has to be disposed of at the end.
 */
using System.Numerics;
using kvo.content.art.figures;
using kvo.engine.drawing;
using kvo.engine.loop;
using kvo.engine.scene;
using kvo.engine.skeleton;
using SkiaSharp;

namespace kvo.content.art.sheets;

/// <summary>Shows a moving figure in the poses of the engine, without a window.</summary>
sealed class MotionStage : IDisposable
{
    /// <summary>
    /// As a field initializer this runs before the constructor's body, so the host exists before
    /// the scene object is made.
    /// </summary>
    readonly GameHost m_host = new();
    readonly DrawList m_list = new();
    readonly SkeletonView m_view;
    /// <summary>
    /// One image for each texture, made at its first use and kept until Dispose, so that further
    /// moments needn't copy the pixels again.
    /// </summary>
    readonly Dictionary<Texture, SKImage> m_images = [];

    public MotionStage(MovingFigure figure)
    {
        m_view = new SceneObject(figure.Name).Add<SkeletonView>();
        m_view.Data = figure.Show();
    }

    public IReadOnlyList<SkeletonMotion> Motions => m_view.Data!.motions;

    /// <summary>Draws the figure at a moment of a motion with its ground point at x, y.</summary>
    public void Draw(SheetCanvas sheet, string motion, float seconds, float x, float y, float scale)
    {
        // The time is set directly, and advancing by 0 then adds nothing to it.
        m_view.SetMotion(motion, isLoop: false).Time = seconds;
        m_view.Advance(0f);
        // Without this the quads of the previous moment would be drawn again.
        m_list.Clear();
        m_view.Draw(m_list);
        for (int i = 0; i < m_list.QuadCount; i++)
            Draw(sheet, m_list.Vertices.Slice(i * 4, 4), TextureOf(i), x, y, scale * Sprite.PixelsPerUnit);
    }

    public void Dispose()
    {
        foreach (var image in m_images.Values) image.Dispose();
        m_host.Dispose();
    }

    /// <summary>
    /// A batch covers a run of quads: with FirstQuad 5 and QuadCount 3 these are 5, 6 and 7.
    /// </summary>
    Texture TextureOf(int quad)
    {
        foreach (var batch in m_list.Batches)
            if (quad >= batch.FirstQuad && quad < batch.FirstQuad + batch.QuadCount)
                return batch.Texture;
        throw new ArgumentOutOfRangeException(nameof(quad));
    }

    void Draw(SheetCanvas sheet, ReadOnlySpan<DrawVertex> corners, Texture texture, float x, float y, float scale)
    {
        if (!m_images.TryGetValue(texture, out var image))
        {
            var info = new SKImageInfo(texture.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            m_images[texture] = image = SKImage.FromPixelCopy(info, texture.Pixels);
        }

        // Y is subtracted because it grows upwards in the figure but downwards on the sheet.
        Vector2 OnSheet(Vector2 place) => new(x + place.X * scale, y - place.Y * scale);
        // Corners 0, 1 and 2 are the lower left, upper left and upper right one. Three are enough,
        // since the matrix can only make a parallelogram.
        var (topLeft, topRight, bottomLeft) =
            (OnSheet(corners[1].Position), OnSheet(corners[2].Position), OnSheet(corners[0].Position));
        // The steps on the sheet for one pixel of the texture: an edge 100 long with a texture 50
        // wide gives 2. They span the whole texture, so a quad has to show all of it.
        var right = (topRight - topLeft) / texture.Width;
        var down = (bottomLeft - topLeft) / texture.Height;
        // The highest byte of the colour is its alpha; the other channels aren't used.
        sheet.Put(image, new SKMatrix(right.X, down.X, topLeft.X, right.Y, down.Y, topLeft.Y, 0f, 0f, 1f),
            alpha: (corners[0].Color >> 24) / 255f);
    }
}
