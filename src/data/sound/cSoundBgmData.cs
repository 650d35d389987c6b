namespace kvo.database;

/// <summary>A piece of music. With an intro, that plays once before the piece goes round.</summary>
public sealed class cSoundBgmData : DataRow
{
    public int intro;
}
