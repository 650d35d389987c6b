namespace kvo.database;

/// <summary>One page of a help text. All rows with the same <see cref="helpId"/> belong together.</summary>
public sealed class cHelpWindowData : DataRow
{
    public string helpId = "";
    public string title = "";
    public string body = "";

    /// <summary>The scene above the text, a template in "UI/Help".</summary>
    public string picture = "";
}
