/*
 * Gives each stretch of neighbouring batches with the same pixelated material a region of one
 * square target, where a pixel stands for one square of the picture. Collect comes first: it adds
 * the runs of these batches and packs the regions in rows. The painter then draws those runs into
 * Target, and Show adds a single quad that samples the region in place of the batches. The layers
 * hold only until the next Collect.
 */
using Microsoft.Xna.Framework.Graphics;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window.drawing;

/// <summary>Shows pixelated pictures: each is drawn small, and then enlarged without smoothing.</summary>
sealed class CoarseLayers(GraphicsDevice device) : IDisposable
{
    public struct Layer
    {
        public Material Material;
        public int FirstBatch;
        public int EndBatch;
        public int FirstRun;
        public int EndRun;
        public Rect Area;
        public Rectangle Region;
    }

    const int Side = 1024;

    readonly List<Layer> m_layers = [];
    RenderTarget2D? m_target;
    int m_x;
    int m_y;
    int m_rowHeight;

    public int Count => m_layers.Count;
    public Layer this[int index] => m_layers[index];
    public RenderTarget2D Target => m_target ??= new RenderTarget2D(device, Side, Side);

    public void Collect(DrawList list, RunList runs, Action<DrawList, int> add)
    {
        m_layers.Clear();
        m_x = m_y = m_rowHeight = 0;
        for (int i = 0; i < list.BatchCount; i++)
        {
            if (list.Batches[i].Material is not { Look: Look.Pixelated } material) continue;

            int end = i + 1;
            while (end < list.BatchCount && list.Batches[end].Material == material) end++;
            // A run that also held earlier quads would be drawn in the wrong pass as well, so the
            // layer's range has to start with a run of its own.
            runs.Part();
            var layer = new Layer { Material = material, FirstBatch = i, EndBatch = end, FirstRun = runs.Count };
            for (int j = i; j < end; j++) add(list, j);
            layer.EndRun = runs.Count;
            FindRegion(list, ref layer);
            m_layers.Add(layer);
            // The loop adds one, so the search goes on at the batch that ended the stretch.
            i = end - 1;
        }
    }

    /// <summary>Adds the enlarged picture in place of its batches and returns the batch that follows them.</summary>
    public int Show(int index, DrawList list, RunList runs)
    {
        var layer = m_layers[index];
        ref readonly var first = ref list.Batches[layer.FirstBatch];
        // Masks play no part while the layer is drawn small; they take effect on the enlarged
        // quad.
        var run = new DrawRun { Texture = Target, Mask = first.Mask, MaskUse = first.MaskUse, IsCoarse = true };
        var region = layer.Region;
        // Texture coordinates are shares of the target: pixels 256 to 384 become 0.25 to 0.375.
        runs.Add(run, layer.Area, new Vector2(region.Left, region.Top) / Side,
            new Vector2(region.Right, region.Bottom) / Side);
        return layer.EndBatch;
    }

    public void Dispose() => m_target?.Dispose();

    void FindRegion(DrawList list, ref Layer layer)
    {
        var min = new Vector2(float.MaxValue);
        var max = new Vector2(float.MinValue);
        for (int i = layer.FirstBatch; i < layer.EndBatch; i++)
        {
            ref readonly var batch = ref list.Batches[i];
            foreach (ref readonly var vertex in list.Shown.Slice(batch.FirstQuad * 4, batch.QuadCount * 4))
            {
                min = Vector2.Min(min, vertex.Position);
                max = Vector2.Max(max, vertex.Position);
            }
        }
        // The squares lie on a fixed grid of the world, because a moving picture would flicker otherwise.
        float side = Math.Max(1f, layer.Material.PixelSize) / Sprite.PixelsPerUnit;
        // From here the bounds count squares, not world units. With a side of 0.5, 1.3 to 3.1
        // becomes 2 to 7, so the region is 5 pixels wide and the area runs from 1 to 3.5.
        min = new Vector2(MathF.Floor(min.X / side), MathF.Floor(min.Y / side));
        max = new Vector2(MathF.Ceiling(max.X / side), MathF.Ceiling(max.Y / side));
        int width = Math.Clamp((int)(max.X - min.X), 1, Side);
        int height = Math.Clamp((int)(max.Y - min.Y), 1, Side);
        // A region that doesn't fit beside the others starts a new row: after one of 600 by 100
        // pixels, one of 500 by 80 goes to 0, 100.
        if (m_x + width > Side)
        {
            m_x = 0;
            m_y += m_rowHeight;
            m_rowHeight = 0;
        }
        layer.Area = new Rect(min.X * side, min.Y * side, width * side, height * side);
        layer.Region = new Rectangle(m_x, Math.Min(m_y, Side - height), width, height);
        m_x += width;
        m_rowHeight = Math.Max(m_rowHeight, height);
    }
}
