namespace kvo.database;

/// <summary>A piece of music. An intro plays once before the piece repeats.</summary>
public sealed class cSoundBgmData : DataRow
{
    public int intro;
}
