using System.Diagnostics;
using Microsoft.Xna.Framework.Graphics;
using Texture = kvo.engine.drawing.Texture;

namespace kvo.window.drawing;

/// <summary>
/// Hands textures to the device when they are first drawn, a few milliseconds' worth a frame, so that a new screen
/// doesn't make the game stutter.
/// </summary>
sealed class TextureStore(GraphicsDevice device)
{
    static readonly TimeSpan FrameBudget = TimeSpan.FromMilliseconds(8);

    long m_started;
    TimeSpan m_spent;

    /// <summary>Pictures for files must be complete: whoever takes one waits for all textures.</summary>
    public bool IsPatient { get; set; }

    public void BeginFrame() => m_spent = TimeSpan.Zero;

    /// <summary>None while the texture must wait for a later frame, or was unloaded.</summary>
    public DeviceTexture? Find(Texture texture)
    {
        if (!texture.IsAlive) return null;

        var held = texture.Device as DeviceTexture;
        if (held != null && texture.ChangedRows.End == 0) return held;
        if (held == null && !IsPatient && m_spent > FrameBudget) return null;

        m_started = Stopwatch.GetTimestamp();
        if (held == null) texture.Device = held = new DeviceTexture(device, texture);
        held.Upload();
        m_spent += Stopwatch.GetElapsedTime(m_started);
        return held;
    }
}
