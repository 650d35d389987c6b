/*
 * Turns a draw list into device calls. Paint first collects the batches as runs, in the order of
 * masks, pixelated layers and visible quads, and uploads them in one vertex buffer, from which the
 * later passes only pick ranges. The pixelated layers are drawn to their own target. The visible
 * runs then go to the surroundings, if the area leaves room for them, and at last to the real
 * target. A mask is drawn to the stencil just before the first run that needs it.
 */
using Microsoft.Xna.Framework.Graphics;
using BlendState = Microsoft.Xna.Framework.Graphics.BlendState;
using DeviceColor = Microsoft.Xna.Framework.Color;
using Matrix = Microsoft.Xna.Framework.Matrix;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace kvo.window.drawing;

/// <summary>Draws the engine's list on the graphics device.</summary>
sealed class Painter : IDisposable
{
    static readonly VertexDeclaration Corner = new(20,
        new VertexElement(0, VertexElementFormat.Vector2, VertexElementUsage.Position, 0),
        new VertexElement(8, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(16, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    /// <summary>
    /// ToPixels turns the y axis over, and with it the order of the corners, so neither side is
    /// culled. The clip test stays on, so a pass has to set its rectangle before it draws.
    /// </summary>
    static readonly RasterizerState Scissor = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    static readonly BlendState Unseen = new() { ColorWriteChannels = ColorWriteChannels.None };
    /// <summary>
    /// Writes 1 wherever a mask is drawn; the two states below compare with that 1.
    /// </summary>
    static readonly DepthStencilState WriteMask = Stencil(CompareFunction.Always, StencilOperation.Replace);
    static readonly DepthStencilState InsideMask = Stencil(CompareFunction.Equal, StencilOperation.Keep);
    static readonly DepthStencilState OutsideMask = Stencil(CompareFunction.NotEqual, StencilOperation.Keep);

    readonly GraphicsDevice m_device;
    readonly SpriteEffect m_effect;
    readonly AlphaTestEffect m_maskEffect;
    readonly RunList m_runs = new();
    readonly CoarseLayers m_coarse;
    /// <summary>
    /// The range of runs for each mask of the list. The Mask of a run is an index into it.
    /// </summary>
    readonly List<(int First, int End)> m_masks = [];
    /// <summary>
    /// Kept in a field because making the delegate anew for each picture would allocate.
    /// </summary>
    readonly Action<DrawList, int> m_add;
    Surroundings? m_surroundings;
    DynamicVertexBuffer? m_vertices;
    IndexBuffer? m_indices;
    int m_firstVisible;

    public Painter(GraphicsDevice device)
    {
        m_device = device;
        m_effect = new SpriteEffect(device);
        // Only an alpha above 127 of 255 passes, so the clear corners of a mask's picture leave no
        // mark in the stencil.
        m_maskEffect = new AlphaTestEffect(device) { VertexColorEnabled = true, ReferenceAlpha = 127 };
        m_coarse = new CoarseLayers(device);
        m_add = Add;
        Textures = new TextureStore(device);
    }

    public TextureStore Textures { get; }

    /// <summary>How many calls the last picture took.</summary>
    public int Calls { get; private set; }

    /// <summary>Shows a part of the world in a rectangle of the target; none is the window itself.</summary>
    public void Paint(DrawList list, Rect view, RenderTarget2D? target, Rectangle area)
    {
        Textures.BeginFrame();
        Calls = 0;
        Collect(list);
        Upload();

        // Upload may have replaced the buffers, so they are bound after it.
        Begin();
        if (m_coarse.Count > 0) DrawCoarse();
        bool leavesRoom = LeavesRoom(target, area);
        if (leavesRoom) DrawSurroundings(view);

        // The other targets are finished before this one is set, because going back to a target
        // can lose what was drawn on it.
        m_device.SetRenderTarget(target);
        m_device.Clear(DeviceColor.Black);
        if (leavesRoom)
        {
            m_surroundings!.Show(area);
            Begin();
        }
        DrawVisible(view, area);
    }

    public void Dispose()
    {
        m_effect.Dispose();
        m_maskEffect.Dispose();
        m_vertices?.Dispose();
        m_indices?.Dispose();
        m_coarse.Dispose();
        m_surroundings?.Dispose();
        Textures.Dispose();
    }

    void Collect(DrawList list)
    {
        m_runs.Clear();
        m_masks.Clear();
        foreach (var (first, count) in list.Masks)
        {
            m_runs.Part();
            int start = m_runs.Count;
            for (int i = first; i < first + count; i++) Add(list, i);
            m_masks.Add((start, m_runs.Count));
        }
        m_coarse.Collect(list, m_runs, m_add);

        m_runs.Part();
        m_firstVisible = m_runs.Count;
        int nextMask = 0;
        int nextLayer = 0;
        for (int i = 0; i < list.BatchCount; i++)
        {
            if (nextMask < list.Masks.Length && list.Masks[nextMask].FirstBatch == i)
            {
                // With a mask at batches 3 to 5, i becomes 5 and the loop goes on at 6. An empty
                // mask sets i back by one, so that the same batch is looked at again. Only the
                // next mask is compared, so the masks must be in the order of their batches.
                i += list.Masks[nextMask++].BatchCount - 1;
                continue;
            }
            if (nextLayer < m_coarse.Count && m_coarse[nextLayer].FirstBatch == i)
                i = m_coarse.Show(nextLayer++, list, m_runs) - 1;
            else Add(list, i);
        }
    }

    void Add(DrawList list, int index)
    {
        ref readonly var batch = ref list.Batches[index];
        if (batch.QuadCount == 0 || Textures.Find(batch.Texture) is not { } held) return;

        bool isChanged = batch.Material is { Look: Look.Grey or Look.Shape };
        var texture = isChanged ? held.Changed(batch.Material!.Look) : held.Texture;
        // A changed texture holds nothing but this picture, so all of it is used. The usual one
        // may be a shared page, of which only Place belongs to the picture.
        m_runs.Add(batch, texture, isChanged ? texture.Bounds : held.Place,
            held.Distance, list.Shown.Slice(batch.FirstQuad * 4, batch.QuadCount * 4));
    }

    void Upload()
    {
        int quads = m_runs.QuadCount;
        if (m_vertices == null || m_vertices.VertexCount < quads * 4)
        {
            m_vertices?.Dispose();
            m_indices?.Dispose();
            // 5000 quads get room for 8192, so a growing picture seldom needs new buffers. Indices
            // of 16 bits would end at 16384 quads.
            int capacity = (int)System.Numerics.BitOperations.RoundUpToPowerOf2((uint)Math.Max(quads, 4096));
            m_vertices = new DynamicVertexBuffer(m_device, Corner, capacity * 4, BufferUsage.WriteOnly);
            m_indices = new IndexBuffer(m_device, IndexElementSize.ThirtyTwoBits, capacity * 6, BufferUsage.WriteOnly);
            var indices = new int[capacity * 6];
            for (int i = 0; i < capacity; i++)
            {
                ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
                // Quad 1 gets 4, 5, 6, 4, 6, 7. This depends only on the number of the quad, so
                // the indices are written once for each buffer.
                for (int j = 0; j < 6; j++) indices[i * 6 + j] = i * 4 + corners[j];
            }
            m_indices.SetData(indices);
        }
        // Discard gives fresh memory, so that writing needn't wait for a device that still reads
        // the last picture.
        if (quads > 0) m_vertices.SetData(m_runs.Vertices, 0, quads * 4, SetDataOptions.Discard);
    }

    void Begin()
    {
        m_device.Indices = m_indices;
        m_device.SetVertexBuffer(m_vertices);
        m_device.BlendState = BlendState.AlphaBlend;
        m_device.RasterizerState = Scissor;
    }

    /// <summary>
    /// Whether there is an area beside the game that needs to be filled. One or two lines stay black.
    /// </summary>
    bool LeavesRoom(RenderTarget2D? target, Rectangle area)
    {
        var whole = target?.Bounds ?? m_device.PresentationParameters.Bounds;
        // The lines on both sides count together: an area of 1916 by 1078 in 1920 by 1080 leaves 4
        // and 2, and stays without surroundings.
        return Math.Max(whole.Width - area.Width, whole.Height - area.Height) > 4;
    }

    void DrawSurroundings(Rect view)
    {
        m_surroundings ??= new Surroundings(m_device);
        m_device.SetRenderTarget(m_surroundings.Picture);
        m_device.Clear(DeviceColor.Black);
        DrawVisible(view, m_surroundings.Picture.Bounds);
        m_surroundings.Soften();
    }

    void DrawCoarse()
    {
        m_device.SetRenderTarget(m_coarse.Target);
        // Squares without a picture must stay clear, because the layer is blended over the world
        // later.
        m_device.Clear(DeviceColor.Transparent);
        m_device.DepthStencilState = DepthStencilState.None;
        m_device.SamplerStates[0] = SamplerState.LinearClamp;
        for (int i = 0; i < m_coarse.Count; i++)
        {
            var layer = m_coarse[i];
            // The effect takes its projection from the viewport, so pixels count from the corner
            // of the region. The clip keeps a layer out of its neighbours.
            m_device.Viewport = new Viewport(layer.Region);
            m_device.ScissorRectangle = layer.Region;
            m_effect.TransformMatrix = ToPixels(layer.Area, layer.Region);
            for (int j = layer.FirstRun; j < layer.EndRun; j++) Draw(m_runs[j], m_effect);
        }
    }

    void DrawVisible(Rect view, Rectangle area)
    {
        m_device.Viewport = new Viewport(area);
        m_device.ScissorRectangle = area;
        var matrix = ToPixels(view, area);
        m_effect.TransformMatrix = matrix;
        m_maskEffect.World = matrix;
        m_maskEffect.Projection = Matrix.CreateOrthographicOffCenter(0f, area.Width, area.Height, 0f, 0f, -1f);
        // The caller's Clear has also emptied the stencil, which is the state that -1 stands for.
        int mask = -1;
        for (int i = m_firstVisible; i < m_runs.Count; i++)
        {
            ref readonly var run = ref m_runs[i];
            // The stencil holds one mask at a time. Runs with the masks 0, none, 0 and 1 draw only
            // two, because a run without a mask leaves the stencil as it is.
            if (run.MaskUse != MaskUse.None && run.Mask != mask)
            {
                mask = run.Mask;
                // The clip of the previous run would otherwise cut the mask.
                m_device.ScissorRectangle = area;
                DrawMask(mask);
            }
            m_device.DepthStencilState = run.MaskUse switch
            {
                MaskUse.Inside => InsideMask,
                MaskUse.Outside => OutsideMask,
                _ => DepthStencilState.None,
            };
            m_device.ScissorRectangle = run.Scissor is { } scissor ? ToPixels(scissor, view, area) : area;
            m_device.SamplerStates[0] = run.IsCoarse ? SamplerState.PointClamp : SamplerState.LinearClamp;
            Draw(run, m_effect);
        }
    }

    void DrawMask(int mask)
    {
        m_device.Clear(ClearOptions.Stencil, DeviceColor.Black, 0f, 0);
        if (mask < 0) return;

        m_device.BlendState = Unseen;
        m_device.DepthStencilState = WriteMask;
        m_device.SamplerStates[0] = SamplerState.LinearClamp;
        for (int i = m_masks[mask].First; i < m_masks[mask].End; i++)
        {
            m_maskEffect.Texture = m_runs[i].Texture;
            Draw(m_runs[i], m_maskEffect);
        }
        m_device.BlendState = BlendState.AlphaBlend;
    }

    void Draw(in DrawRun run, Effect effect)
    {
        effect.CurrentTechnique.Passes[0].Apply();
        // Apply can put the effect's own texture into this slot, so the texture of the run has to
        // follow it.
        m_device.Textures[0] = run.Texture;
        m_device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, run.FirstQuad * 6, run.QuadCount * 2);
        Calls++;
    }

    /// <summary>Makes the matrix from the world, y up, to pixels from the upper left of a viewport.</summary>
    static Matrix ToPixels(Rect view, Rectangle area)
    {
        float x = area.Width / view.Width;
        float y = area.Height / view.Height;
        // With a view that starts at x 2 and is 16 wide, on 1600 pixels, x 5 becomes 5 * 100 - 200
        // = 300. The top of the view becomes 0.
        return new Matrix(x, 0f, 0f, 0f, 0f, -y, 0f, 0f, 0f, 0f, 1f, 0f, -view.X * x, view.Top * y, 0f, 1f);
    }

    static Rectangle ToPixels(Rect clip, Rect view, Rectangle area)
    {
        float x = area.Width / view.Width;
        float y = area.Height / view.Height;
        // The edges are rounded, not the sizes, so that clips with a common edge meet without a
        // gap.
        int left = (int)MathF.Round((clip.X - view.X) * x);
        int top = (int)MathF.Round((view.Top - clip.Top) * y);
        int right = (int)MathF.Round((clip.Right - view.X) * x);
        int bottom = (int)MathF.Round((view.Top - clip.Y) * y);
        // The clip counts from the corner of the target, not of the viewport, so the place of the
        // area is added. A clip that lies wholly outside becomes empty and hides its run.
        return Rectangle.Intersect(area, new Rectangle(area.X + left, area.Y + top, right - left, bottom - top));
    }

    static DepthStencilState Stencil(CompareFunction function, StencilOperation pass) => new()
    {
        DepthBufferEnable = false,
        DepthBufferWriteEnable = false,
        StencilEnable = true,
        StencilFunction = function,
        StencilPass = pass,
        ReferenceStencil = 1,
    };
}
