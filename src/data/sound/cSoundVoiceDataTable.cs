namespace kvo.database;

public sealed class cSoundVoiceDataTable : IdTable<cSoundVoiceData>
{
    /// <summary>Finds the line for an occasion; an empty row when there is none.</summary>
    public cSoundVoiceData GetData(eVoiceType type) =>
        Find(type, static (row, type) => row.define == type) ?? new cSoundVoiceData();
}
