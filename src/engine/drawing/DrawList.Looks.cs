namespace kvo.engine.drawing;

public sealed partial class DrawList
{
    const float FlickersPerSecond = 4f;

    Material? m_material;
    int m_firstLookQuad;
    int m_firstLookBatch;
    DrawVertex[] m_faded = [];
    DrawBatch[] m_fadedBatches = [];

    /// <summary>The look of what is added from now on; every component starts with its own.</summary>
    public Material? Material
    {
        get => m_material;
        set
        {
            if (m_material == value) return;

            FinishLook();
            m_material = value;
            m_lastTexture = null;
            m_firstLookQuad = QuadCount;
            m_firstLookBatch = BatchCount;
            // Fading divides the quads, so they need their own batches.
            if (value is { Look: Look.EdgeFade }) m_firstOwnBatch = BatchCount;
        }
    }

    /// <summary>The state in which a component starts.</summary>
    internal void Begin(Material? material, int mask, MaskUse use)
    {
        Material = material;
        if (m_clip != null) Clip = null;
        if (m_maskUse != use || m_mask != mask && use != MaskUse.None) UseMask(mask, use);
    }

    void FinishLook()
    {
        if (m_material == null || m_firstLookQuad == QuadCount) return;

        if (m_material.Look == Look.Flicker) Pulse();
        else if (m_material.Look == Look.Grey) TakeTints();
        else if (m_material.Look == Look.EdgeFade) Fade(m_material);
        else if (m_material.Look == Look.Shape) Fill(m_material.ShapeColor);
    }

    void Pulse()
    {
        float wave = MathF.Sin(Clock.UnscaledNow * (FlickersPerSecond * MathF.Tau));
        uint brightness = (uint)(192f + 63f * wave);
        foreach (ref var vertex in m_vertices.AsSpan(m_firstLookQuad * 4, (QuadCount - m_firstLookQuad) * 4))
        {
            uint color = vertex.Color;
            vertex.Color = (color & 255) * brightness >> 8 | ((color >> 8 & 255) * brightness >> 8) << 8
                | ((color >> 16 & 255) * brightness >> 8) << 16 | color & 0xFF000000;
        }
    }

    /// <summary>Grey textures are drawn by the window; here only their tints are turned to grey.</summary>
    void TakeTints()
    {
        foreach (ref var vertex in m_vertices.AsSpan(m_firstLookQuad * 4, (QuadCount - m_firstLookQuad) * 4))
        {
            uint color = vertex.Color;
            uint grey = (color & 255) * 77 + (color >> 8 & 255) * 150 + (color >> 16 & 255) * 29 >> 8;
            vertex.Color = grey | grey << 8 | grey << 16 | color & 0xFF000000;
        }
    }

    /// <summary>The window draws the texture in white, so that only the opacity of the tints matters.</summary>
    void Fill(Color shape)
    {
        foreach (ref var vertex in m_vertices.AsSpan(m_firstLookQuad * 4, (QuadCount - m_firstLookQuad) * 4))
            vertex.Color = shape.WithAlpha(shape.A * (vertex.Color >> 24) / 255f).ToPremultiplied();
    }

    /// <summary>
    /// Cuts the quads where the fading begins and ends, so that it is the same for small and large pictures.
    /// </summary>
    void Fade(Material fade)
    {
        int quads = QuadCount - m_firstLookQuad;
        int batches = BatchCount - m_firstLookBatch;
        if (m_faded.Length < quads * 4) m_faded = new DrawVertex[quads * 8];
        if (m_fadedBatches.Length < batches) m_fadedBatches = new DrawBatch[batches * 2];
        m_vertices.AsSpan(m_firstLookQuad * 4, quads * 4).CopyTo(m_faded);
        m_batches.AsSpan(m_firstLookBatch, batches).CopyTo(m_fadedBatches);

        var (clip, edges, mask, use) = (m_clip, m_edges, m_mask, m_maskUse);
        QuadCount = m_firstLookQuad;
        BatchCount = m_firstLookBatch;
        foreach (ref readonly var batch in m_fadedBatches.AsSpan(0, batches))
        {
            m_clip = batch.Clip;
            m_edges = batch.Edges;
            m_mask = batch.Mask;
            m_maskUse = batch.MaskUse;
            m_lastTexture = null;
            for (int i = 0; i < batch.QuadCount; i++)
                EdgeFade.Add(this, batch.Texture, m_faded.AsSpan((batch.FirstQuad - m_firstLookQuad + i) * 4, 4), fade);
        }
        (m_clip, m_edges, m_mask, m_maskUse) = (clip, edges, mask, use);
        m_lastTexture = null;
    }
}
