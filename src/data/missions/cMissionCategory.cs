namespace kvo.database;

/// <summary>The name of a category. Only the server uses it.</summary>
public sealed class cMissionCategory
{
    public string category = "";
    public int id;
}
