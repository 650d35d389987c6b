namespace kvo.database;

public sealed class cSoundVoiceDataTable : IdTable<cSoundVoiceData>
{
    /// <summary>Finds the line of a moment; an empty row when no unit speaks then.</summary>
    public cSoundVoiceData GetData(eVoiceType type) =>
        Find(type, static (row, type) => row.define == type) ?? new cSoundVoiceData();
}
