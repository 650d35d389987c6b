namespace kvo.database;

/// <summary>The name of a condition. Only the server uses it.</summary>
public sealed class cMissionDefine
{
    public string mission = "";
    public int id;
}
