namespace kvo.database;

/// <summary>Something to read while the game loads.</summary>
public sealed class cTipsData : DataRow
{
    public string title = "";
    public string message = "";
}
