namespace kvo.engine.drawing;

/// <summary>One corner of a quad: world units, place on the texture from 0 to 1, premultiplied colour.</summary>
public struct DrawVertex
{
    public Vector2 Position;
    public Vector2 Place;
    public uint Color;
}

/// <summary>Quads in a row that share everything but their corners.</summary>
public struct DrawBatch
{
    public Texture Texture;

    /// <summary>World rectangle outside of which nothing shows.</summary>
    public Rect? Clip;

    public int FirstQuad;
    public int QuadCount;
}

/// <summary>
/// What one frame shows, from back to front: quads in batches. Components write it, the window draws it.
/// It keeps its memory, so that a warm frame allocates nothing.
/// </summary>
public sealed class DrawList
{
    DrawVertex[] m_vertices = new DrawVertex[4096];
    DrawBatch[] m_batches = new DrawBatch[64];

    public int QuadCount { get; private set; }
    public int BatchCount { get; private set; }
    public ReadOnlySpan<DrawVertex> Vertices => m_vertices.AsSpan(0, QuadCount * 4);
    public ReadOnlySpan<DrawBatch> Batches => m_batches.AsSpan(0, BatchCount);

    /// <summary>Applies to what is added from now on; every component starts without.</summary>
    public Rect? Clip { get; set; }

    /// <summary>The same for looks; every component starts with its own.</summary>
    public Material? Material { get; set; }

    public void Clear()
    {
        QuadCount = BatchCount = 0;
        Clip = null;
        Material = null;
    }

    /// <summary>Four corners to fill: bottom left, top left, top right, bottom right.</summary>
    public Span<DrawVertex> AddQuad(Texture texture)
    {
        if (QuadCount * 4 + 4 > m_vertices.Length) Array.Resize(ref m_vertices, m_vertices.Length * 2);
        ref var batch = ref BatchFor(texture);
        batch.QuadCount++;
        return m_vertices.AsSpan(QuadCount++ * 4, 4);
    }

    /// <summary>A picture's part in a rectangle of its own units, moved by <paramref name="matrix"/> into the world.</summary>
    public void AddQuad(Texture texture, Rect place, Vector2 uvMin, Vector2 uvMax, in Matrix3x2 matrix, uint color)
    {
        var corners = AddQuad(texture);
        corners[0] = new DrawVertex { Position = Vector2.Transform(place.Min, matrix), Place = new Vector2(uvMin.X, uvMax.Y), Color = color };
        corners[1] = new DrawVertex { Position = Vector2.Transform(new Vector2(place.X, place.Top), matrix), Place = uvMin, Color = color };
        corners[2] = new DrawVertex { Position = Vector2.Transform(place.Max, matrix), Place = new Vector2(uvMax.X, uvMin.Y), Color = color };
        corners[3] = new DrawVertex { Position = Vector2.Transform(new Vector2(place.Right, place.Y), matrix), Place = uvMax, Color = color };
    }

    ref DrawBatch BatchFor(Texture texture)
    {
        if (BatchCount > 0)
        {
            ref var last = ref m_batches[BatchCount - 1];
            if (last.Texture == texture && last.Clip == Clip) return ref last;
        }
        if (BatchCount == m_batches.Length) Array.Resize(ref m_batches, m_batches.Length * 2);
        m_batches[BatchCount] = new DrawBatch { Texture = texture, Clip = Clip, FirstQuad = QuadCount };
        return ref m_batches[BatchCount++];
    }
}
