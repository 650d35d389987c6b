using kvo.engine.scene;

namespace kvo.content.builder;

/// <summary>A template before and after it was read.</summary>
/// <param name="Path">The path of the template in its bundle.</param>
/// <param name="Place">The first line of its file, or the line of the content from which the text was made.</param>
sealed record TemplateText(string Path, ContentPlace Place, string Text, bool IsMade = false)
{
    /// <summary>
    /// Line breaks are converted, because the same sources would give different bundles on other systems otherwise.
    /// </summary>
    public string Text { get; } = Text.ReplaceLineEndings("\n");

    public SceneObject? Read { get; set; }
    public bool IsBeingRead { get; set; }

    /// <summary>The files of other bundles that the template uses.</summary>
    public HashSet<ContentFile> Files { get; } = [];

    /// <summary>The pictures and figures that are created for this template. They are put into its bundle.</summary>
    public List<ContentFile> Own { get; } = [];

    /// <summary>The other templates that this one uses as parts or copies.</summary>
    public HashSet<TemplateText> Templates { get; } = [];

    public ContentFile ToFile() =>
        new(Path, typeof(SceneObject), SourceDigest.Hash(Text), bundle => bundle.AddTemplate(Path, Text))
        {
            Place = Place,
        };

    /// <summary>The place of a line of the text in error messages.</summary>
    public ContentPlace PlaceOf(int line) => IsMade ? Place : Place with { Line = line };

    /// <summary>The line of an object, or of its component, for error messages.</summary>
    public int LineOf(string objectPath, string component)
    {
        var names = new List<string>();
        int line = 0, found = 1;
        objectPath = objectPath.TrimStart('/');
        foreach (var text in Text.Split('\n'))
        {
            line++;
            var content = text.TrimStart(' ');
            if (content.Length == 0) continue;

            int depth = (text.Length - content.Length) / 2;
            var words = content.Split(' ', 3, StringSplitOptions.TrimEntries);
            if (words[0] == "+" && words[1] == component && string.Join('/', names.Take(depth)) == objectPath)
                return line;
            if (depth > names.Count) continue;

            names.RemoveRange(depth, names.Count - depth);
            names.Add(words[0] == ">" ? words[1] : words[0]);
            if (objectPath == string.Join('/', names)) found = line;
        }
        return found;
    }
}
