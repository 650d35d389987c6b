namespace kvo.database;

/// <summary>The face and the text for a line of the voice.</summary>
public sealed class cEmoteDataType
{
    public int voice_id;
    public string emote = "";
    public string message = "";
}
