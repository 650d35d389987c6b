namespace kvo.database;

public sealed class cSoundVoiceDataTable : IdTable<cSoundVoiceData>
{
    /// <summary>An empty row when no unit speaks then.</summary>
    public cSoundVoiceData GetData(eVoiceType type)
    {
        foreach (var row in table)
        {
            if (row.define == type) return row;
        }
        return new cSoundVoiceData();
    }
}
