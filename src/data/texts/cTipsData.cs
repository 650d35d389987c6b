namespace kvo.database;

/// <summary>A text to read while the game loads.</summary>
public sealed class cTipsData : DataRow
{
    public string title = "";
    public string message = "";
}
