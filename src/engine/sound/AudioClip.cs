using System.Runtime.InteropServices;

namespace kvo.engine.sound;

/// <summary>A sound: 16-bit samples, one or two channels side by side.</summary>
/// <param name="bytes">The samples, lower byte first. They aren't copied: music lies in memory once.</param>
public sealed class AudioClip(string name, ReadOnlyMemory<byte> bytes, int channels = 2,
    int rate = Mixer.Rate) : IAsset, IMortal
{
    ReadOnlyMemory<byte> m_bytes = bytes;

    public AudioClip(string name, short[] samples, int channels = 2, int rate = Mixer.Rate)
        : this(name, MemoryMarshal.AsBytes(samples.AsSpan()).ToArray(), channels, rate) { }

    public string Name => name;
    public int Channels => channels;
    public int Rate => rate;
    public bool IsAlive { get; private set; } = true;

    /// <summary>
    /// Where the piece begins, in seconds. Music that continues its intro has its first bar later in the clip.
    /// </summary>
    public float Start { get; init; }

    /// <summary>The number of points in time, whatever the number of channels.</summary>
    public int Frames => m_bytes.Length / sizeof(short) / channels;

    /// <summary>The clip's length in seconds.</summary>
    public float Length => (float)Frames / rate;

    public ReadOnlySpan<short> Samples => MemoryMarshal.Cast<byte, short>(m_bytes.Span);

    internal ReadOnlyMemory<byte> Data => m_bytes;

    /// <summary>Releases the samples. Voices that play the clip end.</summary>
    public void Unload()
    {
        IsAlive = false;
        m_bytes = default;
    }
}
