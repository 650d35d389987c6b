using kvo.engine.sound;

namespace kvo.content.sound.music;

/// <summary>Some files are cut from the same music. It's made once and forgotten with the last of them.</summary>
sealed class SharedMusic(Score score, int fileCount)
{
    readonly Lock m_gate = new();
    Music? m_music;
    int m_written;

    public byte[] Write(Func<Music, short[]> cut)
    {
        lock (m_gate)
        {
            m_music ??= MusicMaker.Make(score);
            var file = WaveFile.Write(cut(m_music));
            if (++m_written % fileCount == 0) m_music = null;
            return file;
        }
    }
}
