namespace kvo.database;

/// <summary>Face and words that go with a line of the voice.</summary>
public sealed class cEmoteDataType
{
    public int voice_id;
    public string emote = "";
    public string message = "";
}
