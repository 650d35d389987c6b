namespace kvo.database;

/// <summary>A level that opens a talk.</summary>
public sealed class TalkEventBorder
{
    public uint talkEventBorder;
}
