/*
 * Collects template texts, reads each one once into a scene object, and records on it which
 * templates, files and pictures it uses. Templates must be added before ReadAll, since a template
 * asks for others by path while it is being read. Read and ReadText hand each text to
 * TemplateReader together with a Surroundings, which answers those requests, reads nested
 * templates first and notes the dependencies. Faults are reported at the line of the text that
 * caused them.
 */
using System.Reflection;
using kvo.client;
using kvo.content.art;
using kvo.engine.drawing;
using kvo.engine.formats;
using kvo.engine.scene;
using kvo.engine.skeleton;
using kvo.engine.sound;
using kvo.engine.templates;

namespace kvo.content.builder;

/// <summary>Reads all templates with the component classes, and finds out what each of them needs.</summary>
sealed class TemplateBook(AssetIndex index, ArtLibrary art, ContentErrors errors)
{
    /// <summary>
    /// The folder of the kit. Its pictures and parts are built into the program, because every screen needs them.
    /// </summary>
    public const string Kit = "kit/";

    const string Ending = ".prefab";

    /// <summary>
    /// The keys have no ending. Each template stands under its full path, and under its last name
    /// unless an earlier one holds that key.
    /// </summary>
    readonly Dictionary<string, TemplateText> m_templates = [];
    /// <summary>
    /// Filled while templates are read, so UsedKit is complete only after ReadAll.
    /// </summary>
    readonly Dictionary<string, ContentFile> m_kit = [];
    readonly AssetIndex m_index = index;
    readonly ArtLibrary m_art = art;
    readonly ArtPictures m_drawings = new(art);
    readonly ComponentTypes m_types = new(typeof(AssetPath).Assembly, Assembly.GetExecutingAssembly());
    readonly Texture m_anyTexture = new("any", 1, 1);

    /// <summary>
    /// Distinct is needed because one template can stand under two keys.
    /// </summary>
    public IEnumerable<TemplateText> All => m_templates.Values.Distinct();

    /// <summary>The kit's pictures that are used by any template.</summary>
    public IEnumerable<ContentFile> UsedKit => m_kit.Values;

    public void AddFolder(string folder)
    {
        // The fixed order decides which template gets a short name that several share, whatever
        // order the file system gives. "ui/Item.txt" becomes "ui/Item.prefab".
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories)
            .Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(folder, file).Replace('\\', '/');
            Add(new TemplateText(name[..^4] + Ending, new($"templates/{name}", 1), File.ReadAllText(file)));
        }
    }

    public void Add(TemplateText template)
    {
        if (!template.Path.EndsWith(Ending, StringComparison.Ordinal))
        {
            errors.Add(template.Place, $"\"{template.Path}\" is no template; expected a path that ends with {Ending}");
            return;
        }
        var name = template.Path[..^Ending.Length];
        // For a full path the last template wins, for a short name the first: "ui/Item" and
        // "shop/Item" both stay, but "Item" means the one added earlier.
        m_templates[name] = template;
        m_templates.TryAdd(name[(name.LastIndexOf('/') + 1)..], template);
    }

    public void ReadAll()
    {
        // The list is finished before reading starts, because reading changes properties that
        // count for the equality of the record, and a running Distinct would no longer recognise
        // the template.
        foreach (var template in All.ToList()) Read(template);
    }

    SceneObject? Read(TemplateText template)
    {
        // IsBeingRead is never reset. It ends circles, where the inner request gets null, and
        // keeps a failed template from being read and reported again.
        if (template.Read != null || template.IsBeingRead) return template.Read;

        template.IsBeingRead = true;
        errors.Try(template.Place, () => ReadText(template));
        return template.Read;
    }

    void ReadText(TemplateText template)
    {
        try
        {
            template.Read =
                TemplateReader.Read(template.Place.File, template.Text, m_types, new Surroundings(this, template));
            if (!template.Path.StartsWith(Kit, StringComparison.Ordinal)) FindEmptyFields(template);
        }
        catch (TemplateException faults)
        {
            foreach (var (_, line, message) in faults.Errors) errors.Add(template.PlaceOf(line), message);
        }
    }

    void FindEmptyFields(TemplateText template)
    {
        foreach (var fault in TemplateChecker.FindEmptyFields(template.Read!))
        {
            // A fault has the form "Panel/Title: Label.m_font", which gives the object
            // "Panel/Title" and the component "Label".
            int colon = fault.IndexOf(": ", StringComparison.Ordinal);
            var component = fault[(colon + 2)..fault.IndexOf('.', colon)];
            errors.Add(template.PlaceOf(template.LineOf(fault[..colon], component)), fault);
        }
    }

    TemplateText? Find(string path) =>
        m_templates.GetValueOrDefault(path.EndsWith(Ending, StringComparison.Ordinal) ? path[..^Ending.Length] : path);

    /// <summary>
    /// Finds the assets for a template. Their content doesn't matter here, so all pictures are the same.
    /// </summary>
    sealed class Surroundings(TemplateBook book, TemplateText template) : ITemplateAssets
    {
        public SceneObject? FindTemplate(string path)
        {
            if (book.Find(path) is not { } found) return null;

            // Noted before reading, so the dependency is kept even if the result is null.
            template.Templates.Add(found);
            return book.Read(found);
        }

        public object? FindAsset(Type type, string path)
        {
            if (type == typeof(SkeletonData) && MovingFigures.Find(book.m_art, path) is { } figure)
            {
                template.Own.AddRange(FigureFiles.Of(Beside(path, ".asset"), figure));
                return figure.Skeleton;
            }
            // A drawing goes before a file of the index with the same path. Kit pictures are
            // collected once for all templates, others belong to the template that asks.
            if ((type == typeof(Sprite) || type == typeof(Texture)) && book.m_drawings.Find(path) is { } drawing)
            {
                if (KitPictures.IsKit(path)) book.m_kit.TryAdd(path, ContentFile.Of($"{Kit}{path}.png", drawing));
                else template.Own.Add(ContentFile.Of(Beside(path, ".png"), drawing));
            }
            else if (book.m_index.Find(type, path) is not { } file) return null;
            else
            {
                template.Files.Add(file);
                if (file.Type.IsAssignableTo(typeof(DataAsset))) return Activator.CreateInstance(file.Type);
                if (file.Type == typeof(AudioClip)) return new AudioClip(path, []);
                if (file.Type == typeof(TextAsset)) return new TextAsset(path, "");
            }
            return type == typeof(Texture) ? book.m_anyTexture : Sprite.Of(book.m_anyTexture);
        }

        /// <summary>
        /// For the template "ui/shop/Item.prefab", "coin" and ".png" give "ui/shop/coin.png".
        /// </summary>
        string Beside(string name, string ending) =>
            $"{template.Path[..(template.Path.LastIndexOf('/') + 1)]}{name}{ending}";
    }
}
