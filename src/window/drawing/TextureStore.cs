using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>
/// Copies textures to the device when they are first drawn. Each frame copies only a few milliseconds' worth, so that
/// a new screen doesn't make the game stutter.
/// </summary>
sealed class TextureStore(GraphicsDevice device) : IDisposable
{
    /// <summary>
    /// The largest side of a picture that shares a page. Larger ones fill most of a screen, so sharing would save
    /// nothing.
    /// </summary>
    const int LargestShared = 1024;

    const int MostPages = 4;

    static readonly TimeSpan FrameBudget = TimeSpan.FromMilliseconds(8);

    /// <summary>Large textures that weren't visible for this time are released. They can be loaded again from their
    /// bundle.</summary>
    static readonly TimeSpan LongestRest = TimeSpan.FromSeconds(20);

    readonly List<TexturePage> m_pages = [];

    /// <summary>Textures with their own place on the device that can be released, because their pixels can be created
    /// again.</summary>
    readonly List<DeviceTexture> m_large = [];

    long m_now;
    TimeSpan m_spent;

    /// <summary>Whether drawing waits for all textures: pictures for files must be complete.</summary>
    public bool IsPatient { get; set; }

    public void BeginFrame()
    {
        m_spent = TimeSpan.Zero;
        m_now = Stopwatch.GetTimestamp();
        for (int i = m_large.Count - 1; i >= 0; i--)
        {
            var large = m_large[i];
            if (large.Source.Device == large && Stopwatch.GetElapsedTime(large.LastUse, m_now) < LongestRest) continue;

            m_large.RemoveAt(i);
            if (large.Source.Device != large) continue;
            large.Source.NoteRelease();
            large.Dispose();
        }
    }

    /// <summary>Finds the device's texture; none while it must wait for a later frame, or was unloaded.</summary>
    public DeviceTexture? Find(Texture texture)
    {
        if (!texture.IsAlive) return null;

        var held = texture.Device as DeviceTexture;
        if (held != null) held.LastUse = m_now;
        if (held != null && texture.ChangedRows.End == 0) return held;
        if (held == null && !IsPatient && m_spent > FrameBudget) return null;

        long started = Stopwatch.GetTimestamp();
        if (held == null)
        {
            texture.Pixels ??= texture.Source?.Invoke();
            texture.Device = held = IsShared(texture) ? Share(texture) : new DeviceTexture(device, texture);
            held.LastUse = m_now;
            if (texture.Source != null && !IsShared(texture)) m_large.Add(held);
        }
        held.Upload();
        m_spent += Stopwatch.GetElapsedTime(started);
        return held;
    }

    public void Dispose()
    {
        foreach (var page in m_pages) page.Dispose();
    }

    DeviceTexture Share(Texture texture)
    {
        var shared = DeviceTexture.Share(device, texture, m_pages);
        if (shared == null && m_pages.Count < MostPages)
        {
            m_pages.Add(new TexturePage(device));
            shared = DeviceTexture.Share(device, texture, m_pages);
        }
        return shared ?? new DeviceTexture(device, texture);
    }

    /// <summary>Whether a texture shares a page. Sheets of letters do so although they are large, because texts are
    /// drawn between pictures.</summary>
    static bool IsShared(Texture texture) =>
        texture.KeepsPixels || Math.Max(texture.Width, texture.Height) <= LargestShared;
}
