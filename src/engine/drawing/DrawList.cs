namespace kvo.engine.drawing;

/// <summary>
/// What one frame shows, from back to front: quads in batches. Components write it, the window draws it. It keeps its
/// memory, so that only the first frames allocate any.
/// </summary>
public sealed partial class DrawList
{
    DrawVertex[] m_vertices = new DrawVertex[4096];
    DrawBatch[] m_batches = new DrawBatch[64];
    Rect? m_clip;
    SoftEdges m_edges;
    Texture? m_lastTexture;

    /// <summary>Whether a texture may reach the screen some frames after it was first drawn.</summary>
    public bool HasLateTextures { get; set; }

    public int QuadCount { get; private set; }
    public int BatchCount { get; private set; }
    public ReadOnlySpan<DrawVertex> Vertices => m_vertices.AsSpan(0, QuadCount * 4);
    public ReadOnlySpan<DrawBatch> Batches => m_batches.AsSpan(0, BatchCount);

    /// <summary>
    /// The world rectangle that cuts everything that is added from now on. Each component begins without one.
    /// </summary>
    public Rect? Clip
    {
        get => m_clip;
        set
        {
            m_clip = value;
            m_edges = default;
            m_lastTexture = null;
        }
    }

    /// <summary>The edges at which everything fades that is added from now on, until the clip is set again.</summary>
    public SoftEdges Edges
    {
        get => m_edges;
        set
        {
            m_edges = value;
            m_lastTexture = null;
        }
    }

    public void Clear()
    {
        KeepForBetween();
        QuadCount = BatchCount = 0;
        m_lastTexture = null;
        m_clip = null;
        m_edges = default;
        m_material = null;
        ClearMasks();
    }

    /// <summary>
    /// Adds a quad and returns its four corners, which the caller fills: bottom left, top left, top right, bottom
    /// right.
    /// </summary>
    // Hot: every quad of every frame.
    public Span<DrawVertex> AddQuad(Texture texture)
    {
        if (QuadCount * 4 + 4 > m_vertices.Length) Array.Resize(ref m_vertices, m_vertices.Length * 2);
        if (texture != m_lastTexture) FindBatch(texture);
        m_batches[BatchCount - 1].QuadCount++;
        return m_vertices.AsSpan(QuadCount++ * 4, 4);
    }

    /// <summary>
    /// Adds a part of a picture in a rectangle, which <paramref name="matrix"/> moves into the world.
    /// </summary>
    public void AddQuad(Texture texture, Rect place, Vector2 uvMin, Vector2 uvMax, in Matrix3x2 matrix, uint color)
    {
        var corners = AddQuad(texture);
        var right = new Vector2(matrix.M11, matrix.M12) * place.Width;
        var up = new Vector2(matrix.M21, matrix.M22) * place.Height;
        var lowerLeft = Vector2.Transform(place.Min, matrix);
        corners[0].Position = lowerLeft;
        corners[0].Place = new Vector2(uvMin.X, uvMax.Y);
        corners[0].Color = color;
        corners[1].Position = lowerLeft + up;
        corners[1].Place = uvMin;
        corners[1].Color = color;
        corners[2].Position = lowerLeft + up + right;
        corners[2].Place = new Vector2(uvMax.X, uvMin.Y);
        corners[2].Color = color;
        corners[3].Position = lowerLeft + right;
        corners[3].Place = uvMax;
        corners[3].Color = color;
    }

    void FindBatch(Texture texture)
    {
        m_lastTexture = texture;
        var material = m_material is { Look: Look.Grey or Look.Pixelated or Look.Shape } ? m_material : null;
        if (BatchCount > m_firstOwnBatch)
        {
            ref var last = ref m_batches[BatchCount - 1];
            if (last.Texture == texture && last.Material == material && last.MaskUse == m_maskUse && last.Mask == m_mask
                && last.Clip == m_clip && last.Edges == m_edges) return;
        }
        if (BatchCount == m_batches.Length) Array.Resize(ref m_batches, m_batches.Length * 2);
        m_batches[BatchCount++] = new DrawBatch
        {
            Texture = texture,
            Clip = m_clip,
            Edges = m_edges,
            Material = material,
            Mask = m_mask,
            MaskUse = m_maskUse,
            FirstQuad = QuadCount,
        };
    }
}
