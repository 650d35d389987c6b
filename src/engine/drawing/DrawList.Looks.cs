namespace kvo.engine.drawing;

public sealed partial class DrawList
{
    const float FlickersPerSecond = 4f;

    Material? m_material;
    int m_firstLookQuad;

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
}
