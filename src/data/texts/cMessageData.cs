namespace kvo.database;

/// <summary>One text of the program. It may contain placeholders like {0} or {0:D2}.</summary>
public sealed class cMessageData
{
    public eMessage id;
    public string title = "";
    public string message = "";
}
