/*
 * Serves templates and the assets they name straight from the source folders. FindTemplate parses
 * a text and hands this object to the reader, which can ask FindAsset for pictures, figures,
 * tables and sounds. What has been read or drawn is kept, so a changed file only shows in a new
 * instance.
 */
using System.Reflection;
using kvo.content.art;
using kvo.content.sound;
using kvo.content.tables;
using kvo.engine.drawing;
using kvo.engine.formats;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.sound;
using kvo.engine.templates;

namespace kvo.app.workshop;

/// <summary>
/// Reads templates from their texts and draws pictures from their outlines, so that a changed line is visible at once,
/// without building the content.
/// </summary>
sealed class WorkshopAssets(bool isSilent = false) : ITemplateAssets
{
    readonly Dictionary<string, SceneObject> m_templates = [];
    readonly Dictionary<string, Sprite> m_sprites = [];
    readonly ComponentTypes m_types = new(typeof(WorkshopAssets).Assembly, Assembly.Load("Kvo.Client"));
    /// <summary>
    /// Lazy also keeps an exception from its factory: after a failed read, this instance fails
    /// again at each use.
    /// </summary>
    readonly Lazy<ArtLibrary> m_art = new(static () => ArtLibrary.Read(SourceFolder.Look));
    readonly Lazy<Dictionary<string, DataAsset>> m_tables = new(static () =>
        GameTables.Build(SourceFolder.Content).ToDictionary(static asset => asset.Path, static asset => asset.Data));
    readonly Lazy<List<SoundJob>> m_sounds = new(static () => new SoundBook(SourceFolder.Sound).Jobs([]));

    /// <summary>
    /// The last four characters are ".txt", so "menu/Shop.txt" is listed as "menu/Shop".
    /// </summary>
    public static IEnumerable<string> TemplateNames =>
        SourceFolder.Templates.Where(Directory.Exists).SelectMany(static folder =>
            Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
                .Select(file => Path.GetRelativePath(folder, file)[..^4].Replace('\\', '/')));

    public SceneObject? FindTemplate(string path)
    {
        if (m_templates.TryGetValue(path, out var known)) return known;
        if (FileOf(path) is not { } file) return null;

        // Stored under the name as requested, so a short name and a whole path give two separate
        // objects. A failed read stores nothing.
        return m_templates[path] =
            TemplateReader.Read(Path.GetRelativePath(SourceFolder.Root, file), File.ReadAllText(file), m_types, this);
    }

    public object? FindAsset(Type type, string path)
    {
        if (type == typeof(Sprite)) return FindSprite(path);
        if (type == typeof(Texture)) return FindSprite(path)?.Texture;
        if (type == typeof(SkeletonData)) return MovingFigures.Find(m_art.Value, path)?.Show();
        if (type == typeof(Material)) return Enum.TryParse<Look>(path, out var look) ? new Material(look) : null;
        // Tables are requested by their own subclasses of DataAsset, while the other types must
        // match exactly.
        if (type.IsAssignableTo(typeof(DataAsset))) return m_tables.Value.GetValueOrDefault(path);
        return type == typeof(AudioClip) ? FindSound(path) : null;
    }

    /// <summary>Finds a file by its whole path, or by its file name alone.</summary>
    static string? FileOf(string path)
    {
        foreach (var folder in SourceFolder.Templates)
        {
            var whole = Path.Combine(folder, path + ".txt");
            if (File.Exists(whole)) return whole;
        }
        var named = TemplateNames.FirstOrDefault(name => Path.GetFileName(name)
            .Equals(path, StringComparison.OrdinalIgnoreCase));
        // "shop" finds "menu/Shop", which the second call resolves in the loop above. A name equal
        // to the path has already failed there, so stopping here prevents endless recursion.
        return named != null && named != path ? FileOf(named) : null;
    }

    Sprite? FindSprite(string name)
    {
        if (m_sprites.TryGetValue(name, out var known)) return known;
        if (new ArtPictures(m_art.Value).Find(name)?.Draw() is not { } picture) return null;

        return m_sprites[name] = picture.ToSprite();
    }

    AudioClip? FindSound(string path)
    {
        // The first job with this path or bare file name wins; the clip keeps the requested name.
        if (m_sounds.Value.Find(job => job.Path == path
            || Path.GetFileNameWithoutExtension(job.Path) == path) is not { } job)
            return null;
        // No sounds are needed for pictures.
        return isSilent ? new AudioClip(path, []) : WaveFile.Read(path, job.Render());
    }
}
