using System.Diagnostics;
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>
/// Releases large textures that weren't visible for a while. Only a small preview of each stays on the device. When the
/// texture is drawn again, the preview is shown for the few frames in which another thread creates the pixels.
/// </summary>
sealed class LargeTextures(GraphicsDevice device)
{
    /// <summary>How many times smaller a preview is, on each side.</summary>
    const int Shrinking = 8;

    /// <summary>
    /// No picture counts for longer. Nothing is drawn while the window is minimized, but all of it is still needed.
    /// </summary>
    static readonly TimeSpan LongestPicture = TimeSpan.FromSeconds(1);

    readonly List<(DeviceTexture Texture, byte[] Preview)> m_whole = [];
    long m_begun;

    /// <summary>For how long pictures have been shown.</summary>
    TimeSpan m_now;

    /// <summary>The time after which a texture that isn't drawn is released.</summary>
    public TimeSpan Patience { get; set; } = TimeSpan.FromSeconds(10);

    /// <summary>
    /// Adds a texture whose pixels can be created again. They must still be there when this is called.
    /// </summary>
    public void Add(DeviceTexture texture) => m_whole.Add((texture, Shrink(texture.Source)));

    public void NoteUse(DeviceTexture texture) => texture.LastUse = m_now;

    public void BeginFrame()
    {
        var passed = Stopwatch.GetElapsedTime(m_begun);
        m_begun = Stopwatch.GetTimestamp();
        m_now += passed < LongestPicture ? passed : LongestPicture;
        for (int i = m_whole.Count - 1; i >= 0; i--)
        {
            var (texture, preview) = m_whole[i];
            bool isHeld = texture.Source.Device == texture;
            if (isHeld && m_now - texture.LastUse < Patience) continue;

            m_whole.RemoveAt(i);
            if (!isHeld) continue;

            texture.Source.NoteRelease(new DeviceTexture(device, texture.Source, Shrinking, preview));
            texture.Dispose();
        }
    }

    static byte[] Shrink(Texture source)
    {
        int width = source.Width / Shrinking, height = source.Height / Shrinking;
        var small = new byte[width * height * 4];
        // The pixel in the middle of each square.
        var from = MemoryMarshal.Cast<byte, uint>(source.Pixels)[((source.Width + 1) * (Shrinking / 2))..];
        var to = MemoryMarshal.Cast<byte, uint>(small.AsSpan());
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++) to[y * width + x] = from[(y * source.Width + x) * Shrinking];
        return small;
    }
}
