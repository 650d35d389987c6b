namespace kvo.client;

/// <summary>What the picture book says about a character. Changes aren't stored.</summary>
public sealed class PictureBookData(cPictureBookData row)
{
    public string Text { get; set; } = row.text;
    public string Illustrator { get; set; } = row.illustrator;

    /// <summary>The name of the voice actor.</summary>
    public string Cv { get; set; } = row.cv;
    public string IconText { get; set; } = row.icon_text;
}
