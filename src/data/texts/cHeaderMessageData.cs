namespace kvo.database;

/// <summary>The title that a page's header shows.</summary>
public sealed class cHeaderMessageData : DataRow
{
    public string title = "";
}
