namespace kvo.database;

/// <summary>The text about a character in the picture book.</summary>
public sealed class cPictureBookData : DataRow
{
    public string text = "";
    public string illustrator = "";
    public string cv = ""; // who lends the voice
    public string icon_text = "";
}
