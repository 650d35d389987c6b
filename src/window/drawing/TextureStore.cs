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

    const int MostPages = 8;

    static readonly TimeSpan FrameBudget = TimeSpan.FromMilliseconds(8);

    readonly List<TexturePage> m_pages = [];
    TimeSpan m_spent;

    public LargeTextures Large { get; } = new(device);

    /// <summary>Whether drawing waits for all textures: pictures for files must be complete.</summary>
    public bool IsPatient { get; set; }

    public void BeginFrame()
    {
        m_spent = TimeSpan.Zero;
        Large.BeginFrame();
        RemoveEmptyPage();
    }

    /// <summary>Finds the device's texture; none while it must wait for a later frame, or was unloaded.</summary>
    public DeviceTexture? Find(Texture texture)
    {
        if (!texture.IsAlive) return null;

        var held = texture.Device as DeviceTexture;
        if (held != null) Large.NoteUse(held);
        if (held != null && texture.ChangedRows.End == 0) return held;

        long started = Stopwatch.GetTimestamp();
        if (held is null or { IsPreview: true })
        {
            bool isReady = IsPatient ? texture.FetchPixels() : IsInTime(texture);
            if (isReady)
            {
                held?.Dispose();
                texture.Device = held = Make(texture);
            }
        }
        if (held is { IsPreview: false }) held.Upload();
        m_spent += Stopwatch.GetElapsedTime(started);
        return held;
    }

    public void Dispose()
    {
        foreach (var page in m_pages) page.Dispose();
    }

    /// <summary>
    /// A page that was only needed by some screens gives its memory back. The first one is always needed.
    /// </summary>
    void RemoveEmptyPage()
    {
        if (m_pages.FindLastIndex(static page => page.IsEmpty) is not (> 0 and var index)) return;

        m_pages[index].Dispose();
        m_pages.RemoveAt(index);
    }

    /// <summary>
    /// Whether a new texture still fits into this frame, also if its pixels have to be created first.
    /// </summary>
    bool IsInTime(Texture texture)
    {
        var left = FrameBudget - m_spent;
        return texture.FetchPixels(left > TimeSpan.Zero ? left : TimeSpan.Zero) && left > TimeSpan.Zero;
    }

    DeviceTexture Make(Texture texture)
    {
        if (IsShared(texture)) return Share(texture);

        var own = new DeviceTexture(device, texture);
        Large.NoteUse(own);
        if (texture.Source != null) Large.Add(own);
        return own;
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

    /// <summary>
    /// Whether a texture shares a page. Sheets of letters do so although they are large, because texts are drawn
    /// between pictures.
    /// </summary>
    static bool IsShared(Texture texture) =>
        texture.KeepsPixels || Math.Max(texture.Width, texture.Height) <= LargestShared;
}
