namespace kvo.client;

/// <summary>What the picture book tells of somebody. Changes stay here.</summary>
public sealed class PictureBookData(cPictureBookData row)
{
    public string Text { get; set; } = row.text;
    public string Illustrator { get; set; } = row.illustrator;

    /// <summary>The name of the actor who lends the voice.</summary>
    public string Cv { get; set; } = row.cv;
    public string IconText { get; set; } = row.icon_text;
}
