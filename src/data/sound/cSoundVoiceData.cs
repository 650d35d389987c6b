namespace kvo.database;

/// <summary>One line that every unit has.</summary>
public sealed class cSoundVoiceData : DataRow
{
    public eVoiceType define;
    public string title = "";
    public int file_id;

    /// <param name="skinType">The look of the unit. It has no effect, because all looks have the same voice.</param>
    public string GetVoiceFileName(int resourceId, int skinType) => $"{resourceId}_{file_id:D3}.wav";

    public string GetGeneralBasicVoicePath(int resourceId) =>
        $"ch_{resourceId}_General_Basic_{resourceId}_{file_id:D3}";
}
