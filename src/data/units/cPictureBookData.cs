namespace kvo.database;

/// <summary>What the picture book tells of somebody.</summary>
public sealed class cPictureBookData : DataRow
{
    public string text = "";
    public string illustrator = "";
    public string cv = ""; // who lends the voice
    public string icon_text = "";
}
