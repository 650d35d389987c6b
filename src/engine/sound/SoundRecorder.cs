using System.Runtime.InteropServices;

namespace kvo.engine.sound;

/// <summary>
/// Records the game's sound in a WAV file, as fast as the game runs without a window. A list in a second file says
/// when each sound begins or is cut off, when the music becomes softer, and when everything becomes softer because it
/// would be too loud. With a sound device nothing is recorded.
/// </summary>
public sealed class SoundRecorder : IDisposable
{
    readonly Mixer m_mixer;
    readonly FileStream m_file;
    readonly StreamWriter m_list;
    readonly double m_start;
    short[] m_samples = [];
    bool m_isMusicBack;
    bool m_isHeldDown;

    /// <param name="file">The WAV file. The list has the same name and ends with ".tsv".</param>
    public SoundRecorder(Mixer mixer, string file)
    {
        m_mixer = mixer;
        m_start = mixer.Now;
        m_file = File.Create(file);
        m_file.Write(WaveFile.Head(0, 2, Mixer.Rate));
        m_list = new StreamWriter(Path.ChangeExtension(file, ".tsv"));
        m_list.WriteLine("second\thappens\tsound\trole\tseconds");
        mixer.Recorder = this;
    }

    /// <summary>Adds a line to the list, for example what the player does at this moment.</summary>
    public void Mark(string text)
    {
        lock (m_mixer.Gate) Write(text);
    }

    public void Dispose()
    {
        lock (m_mixer.Gate) m_mixer.Recorder = null;
        m_list.Dispose();
        // Only now its length is known.
        int length = (int)m_file.Length - WaveFile.HeadLength;
        m_file.Position = 0;
        m_file.Write(WaveFile.Head(length, 2, Mixer.Rate));
        m_file.Dispose();
    }

    /// <summary>Lets the mixer play and writes what comes.</summary>
    internal void Take(int frames)
    {
        if (m_samples.Length < frames * 2) m_samples = new short[frames * 2];
        var heard = m_samples.AsSpan(0, frames * 2);
        m_mixer.Read(heard);
        m_file.Write(MemoryMarshal.AsBytes(heard));
        lock (m_mixer.Gate)
        {
            Follow(ref m_isMusicBack, m_mixer.BackdropGain, "music steps back", "music is back");
            Follow(ref m_isHeldDown, m_mixer.Ceiling, "all is held down", "all is free");
        }
    }

    internal void Begins(Voice voice) => Write("begins", voice, voice.Clip?.Length ?? 0);

    /// <summary>Sounds are often stopped a frame before or after their end. That doesn't count as cut off.</summary>
    internal void IsCut(Voice voice)
    {
        const double Frame = 1.0 / 30;
        if (voice.Clip?.Length - voice.Time > Frame) Write("is cut", voice, voice.Time);
    }

    void Follow(ref bool isLow, float gain, string falls, string rises)
    {
        const float Low = 0.9f;
        if (isLow ? gain < 1f : gain >= Low) return;

        isLow = !isLow;
        Write(isLow ? falls : rises);
    }

    void Write(string what, Voice voice, double seconds) =>
        Write($"{what}\t{Path.GetFileNameWithoutExtension(voice.Clip?.Name)}\t{voice.Role}\t{seconds:F2}");

    void Write(string cells) => m_list.WriteLine($"{m_mixer.Now - m_start:F2}\t{cells}");
}
