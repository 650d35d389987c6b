namespace kvo.content.sound.music;

/// <summary>Music from which several files are cut. It is made once, and released after the last of them.</summary>
sealed class SharedMusic(Score score, int fileCount)
{
    readonly Lock m_gate = new();
    Music? m_music;
    int m_written;

    public byte[] Write(Func<Music, byte[]> cut)
    {
        lock (m_gate)
        {
            m_music ??= MusicMaker.Make(score);
            var file = cut(m_music);
            if (++m_written % fileCount == 0) m_music = null;
            return file;
        }
    }
}
