using kvo.engine.drawing;

namespace kvo.content.builder;

/// <summary>
/// All files by the names that templates use: whole path or file name, with or without the extension.
/// </summary>
sealed class AssetIndex
{
    readonly Dictionary<string, List<ContentFile>> m_files = [];

    public void Add(ContentFile file)
    {
        foreach (var name in Names(file.Path))
            if (m_files.TryGetValue(name, out var same)) same.Add(file);
            else m_files[name] = [file];
    }

    public ContentFile? Find(Type type, string name) =>
        m_files.GetValueOrDefault(name)?.Find(file => file.Type.IsAssignableTo(type)
            || type == typeof(Texture) && file.Type == typeof(Sprite));

    static IEnumerable<string> Names(string path)
    {
        string file = path[(path.LastIndexOf('/') + 1)..];
        int ending = Path.GetExtension(file).Length;
        return new[] { path, path[..^ending], file, file[..^ending] }.Distinct();
    }
}
