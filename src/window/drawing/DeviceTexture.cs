using Microsoft.Xna.Framework.Graphics;
using DeviceColor = Microsoft.Xna.Framework.Color;
using Rectangle = Microsoft.Xna.Framework.Rectangle;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>
/// The copy of a texture on the graphics device: a place on a shared page, or a texture of its own. It is removed when
/// the texture is unloaded or no longer used.
/// </summary>
sealed class DeviceTexture : IDisposable
{
    /// <summary>
    /// The width of the edge around a place on a page. It repeats the border of the picture, because smoothing reads
    /// half a pixel beyond it.
    /// </summary>
    const int Edge = 1;

    readonly GraphicsDevice m_device;
    readonly Texture m_source;
    readonly TexturePage? m_page;
    readonly Rectangle m_taken;
    readonly Dictionary<Look, (Texture2D Texture, int Version)> m_changed = [];

    public DeviceTexture(GraphicsDevice device, Texture source)
    {
        m_device = device;
        m_source = source;
        Texture = new Texture2D(device, source.Width, source.Height);
        Place = Texture.Bounds;
    }

    /// <summary>Holds only a small preview of the texture.</summary>
    /// <param name="shrinking">How many times smaller the preview is, on each side.</param>
    public DeviceTexture(GraphicsDevice device, Texture source, int shrinking, byte[] preview)
    {
        m_device = device;
        m_source = source;
        IsPreview = true;
        Texture = new Texture2D(device, source.Width / shrinking, source.Height / shrinking);
        Texture.SetData(preview);
        Place = Texture.Bounds;
    }

    /// <summary>Puts a texture on the first page with enough room; null when there is none.</summary>
    public static DeviceTexture? Share(GraphicsDevice device, Texture source, List<TexturePage> pages)
    {
        foreach (var page in pages)
            if (page.TryTake(source.Width + Edge * 2, source.Height + Edge * 2, out var taken))
                return new DeviceTexture(device, source, page, taken);
        return null;
    }

    DeviceTexture(GraphicsDevice device, Texture source, TexturePage page, Rectangle taken)
    {
        m_device = device;
        m_source = source;
        m_page = page;
        m_taken = taken;
        Texture = page.Texture;
        Place = new Rectangle(taken.X + Edge, taken.Y + Edge, source.Width, source.Height);
    }

    // Textures of their own are released by themselves.
    ~DeviceTexture() => m_page?.Return(m_taken);

    public Texture2D Texture { get; }

    /// <summary>When it was last drawn, on the clock of <see cref="LargeTextures"/>.</summary>
    public TimeSpan LastUse { get; set; }

    /// <summary>The texture whose pixels it holds.</summary>
    public Texture Source => m_source;

    public bool IsPreview { get; }

    /// <summary>
    /// How far each picture on this texture keeps away from its neighbours, as a part of the texture. On a preview they
    /// share pixels, and lines of other pictures would appear at its edges.
    /// </summary>
    public Vector2 Distance => IsPreview ? Vector2.One / new Vector2(Texture.Width, Texture.Height) : default;

    /// <summary>The place on the device's texture, in its pixels.</summary>
    public Rectangle Place { get; }

    /// <summary>Copies the pixels that were changed since the last call.</summary>
    public void Upload()
    {
        if (m_source.Pixels is not { } pixels) return;

        var (start, end) = m_source.ChangedRows;
        if (end > start)
        {
            int stride = m_source.Width * 4;
            Texture.SetData(0, new Rectangle(Place.X, Place.Y + start, Place.Width, end - start), pixels,
                start * stride, (end - start) * stride);
            if (m_page != null) RepeatEdges(pixels, stride);
        }
        m_source.NoteUpload();
    }

    /// <summary>The same picture without colours, or in white. It is created when it is first needed.</summary>
    public Texture2D Changed(Look look)
    {
        bool isMade = m_changed.TryGetValue(look, out var made);
        if (isMade && made.Version == m_source.Version) return made.Texture;

        var texture = isMade ? made.Texture : new Texture2D(m_device, Place.Width, Place.Height);
        m_changed[look] = (texture, m_source.Version);
        var pixels = new DeviceColor[Place.Width * Place.Height];
        Texture.GetData(0, Place, pixels, 0, pixels.Length);
        foreach (ref var pixel in pixels.AsSpan())
            pixel.R = pixel.G = pixel.B = look == Look.Shape
                ? pixel.A : (byte)(pixel.R * 77 + pixel.G * 150 + pixel.B * 29 >> 8);
        texture.SetData(pixels);
        return texture;
    }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        if (m_page != null) m_page.Return(m_taken);
        else Texture.Dispose();
        foreach (var (texture, _) in m_changed.Values) texture.Dispose();
    }

    void RepeatEdges(byte[] pixels, int stride)
    {
        int height = Place.Height;
        Texture.SetData(0, new Rectangle(Place.X, Place.Y - Edge, Place.Width, Edge), pixels, 0, stride);
        Texture.SetData(0, new Rectangle(Place.X, Place.Bottom, Place.Width, Edge), pixels,
            (height - 1) * stride, stride);
        var column = new byte[(height + Edge * 2) * 4];
        foreach (var (from, to) in ((int, int)[])[(0, Place.X - Edge), (stride - 4, Place.Right)])
        {
            for (int y = -Edge; y < height + Edge; y++)
                pixels.AsSpan(Math.Clamp(y, 0, height - 1) * stride + from, 4).CopyTo(column.AsSpan((y + Edge) * 4));
            Texture.SetData(0, new Rectangle(to, m_taken.Y, Edge, height + Edge * 2), column, 0, column.Length);
        }
    }
}
