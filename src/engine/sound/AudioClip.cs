namespace kvo.engine.sound;

/// <summary>A decoded sound: 16-bit samples, one or two channels side by side.</summary>
public sealed class AudioClip(string name, short[] samples, int channels = 2,
    int rate = Mixer.DefaultRate) : IAsset, IMortal
{
    short[] m_samples = samples;

    public string Name => name;
    public int Channels => channels;
    public int Rate => rate;
    public bool IsAlive { get; private set; } = true;

    /// <summary>The number of points in time, whatever the number of channels.</summary>
    public int Frames => m_samples.Length / channels;

    /// <summary>The clip's length in seconds.</summary>
    public float Length => (float)Frames / rate;

    public ReadOnlySpan<short> Samples => m_samples;

    internal short[] Data => m_samples;

    /// <summary>Gives the samples up; whatever plays the clip ends.</summary>
    public void Unload()
    {
        IsAlive = false;
        m_samples = [];
    }
}
