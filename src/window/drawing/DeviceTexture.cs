using Microsoft.Xna.Framework.Graphics;
using DeviceColor = Microsoft.Xna.Framework.Color;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>What the graphics device holds of a texture. It goes when the texture is unloaded.</summary>
sealed class DeviceTexture(GraphicsDevice device, Texture source) : IDisposable
{
    readonly Texture2D m_own = new(device, source.Width, source.Height);
    Texture2D? m_grey;
    int m_greyVersion = -1;

    public Texture2D Own => m_own;

    /// <summary>Takes over what was written since the last time.</summary>
    public void Upload()
    {
        if (source.Pixels is not { } pixels) return;

        var (start, end) = source.ChangedRows;
        if (end > start)
            m_own.SetData(0, new(0, start, source.Width, end - start), pixels, start * source.Width * 4, (end - start) * source.Width * 4);
        source.NoteUpload();
    }

    /// <summary>The same picture without its colours, made when it is first asked for.</summary>
    public Texture2D Grey()
    {
        if (m_grey != null && m_greyVersion == source.Version) return m_grey;

        m_grey ??= new Texture2D(device, source.Width, source.Height);
        m_greyVersion = source.Version;
        var pixels = new DeviceColor[source.Width * source.Height];
        m_own.GetData(pixels);
        foreach (ref var pixel in pixels.AsSpan())
            pixel.R = pixel.G = pixel.B = (byte)(pixel.R * 77 + pixel.G * 150 + pixel.B * 29 >> 8);
        m_grey.SetData(pixels);
        return m_grey;
    }

    public void Dispose()
    {
        m_own.Dispose();
        m_grey?.Dispose();
    }
}
