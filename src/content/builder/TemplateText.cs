using kvo.engine.scene;

namespace kvo.content.builder;

/// <summary>A template before and after it was read.</summary>
/// <param name="Path">The path under which the template lies in its bundle.</param>
/// <param name="Source">The file's name in errors.</param>
sealed record TemplateText(string Path, string Source, string Text)
{
    /// <summary>Lines end alike on every system, or each would make other bundles of the same sources.</summary>
    public string Text { get; } = Text.ReplaceLineEndings("\n");

    public SceneObject? Read { get; set; }
    public bool IsBeingRead { get; set; }

    /// <summary>The files of other bundles that the template names.</summary>
    public HashSet<ContentFile> Files { get; } = [];

    /// <summary>The pictures and figures that were made because the template names them; they lie beside it.</summary>
    public List<ContentFile> Own { get; } = [];

    /// <summary>The other templates that this one uses as parts or copies later.</summary>
    public HashSet<TemplateText> Templates { get; } = [];

    public ContentFile ToFile() =>
        new(Path, typeof(SceneObject), SourceDigest.Hash(Text), bundle => bundle.AddTemplate(Path, Text));

    /// <summary>Finds the line of an object, or of the component on it, so that errors can say so.</summary>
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
