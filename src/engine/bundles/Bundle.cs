using System.Text;
using kvo.engine.formats;
using kvo.engine.sound;
using kvo.engine.system;
using kvo.engine.templates;

namespace kvo.engine.bundles;

/// <summary>
/// A loaded bundle. Its files are found by file name or whole path, with or without the extension, and by the kind
/// that is asked for: <see cref="Sprite"/>, <see cref="Texture"/>, <see cref="AudioClip"/>, <see cref="TextAsset"/>,
/// classes derived from <see cref="DataAsset"/>, <see cref="SceneObject"/> for templates, <see cref="BytesAsset"/>. A
/// file is decoded when it is first needed; afterwards everybody gets the same asset.
/// </summary>
public sealed class Bundle : ITemplateAssets
{
    /// <summary>
    /// One lock for all templates. They use each other as parts, so two threads with locks of their own could wait for
    /// each other forever.
    /// </summary>
    static readonly Lock TemplateLock = new();

    readonly AssetLibrary m_library;
    readonly StoredPage[] m_storedPages;
    readonly Texture?[] m_pages;
    readonly Slot[] m_slots;
    readonly Dictionary<string, List<Slot>> m_byName = [];
    bool m_areAssetsGone;

    internal Bundle(byte[] file, AssetLibrary library)
    {
        var stored = BundleFile.Read(file);
        Name = stored.Name;
        m_library = library;
        m_storedPages = stored.Pages;
        m_pages = new Texture?[stored.Pages.Length];
        m_slots = [.. stored.Assets.Select(asset => new Slot(asset))];
        foreach (var slot in m_slots)
            foreach (string name in slot.Names())
                (m_byName.TryGetValue(name, out var same) ? same : m_byName[name] = []).Add(slot);
    }

    public string Name { get; }
    public bool IsLoaded { get; private set; } = true;

    /// <summary>The whole paths of all files, in the order in which assets are listed.</summary>
    public IEnumerable<string> Paths => m_slots.Select(slot => slot.Stored.Path);

    /// <summary>
    /// Returns the asset of that name, or null if the bundle has no such file of that kind. For large assets use
    /// <see cref="LoadAsync"/>.
    /// </summary>
    public T? Load<T>(string name) where T : class => (T?)Find(typeof(T), name);

    /// <summary>Decodes on another thread; the asset arrives on the game thread.</summary>
    public async Task<T?> LoadAsync<T>(string name) where T : class
    {
        var asset = await Background.Run(() => Load<T>(name));
        if (!m_areAssetsGone) return asset;

        UnloadAssets();
        return null;
    }

    /// <summary>All assets of a kind, in an order that depends on the file names only.</summary>
    public async Task<IReadOnlyList<T>> LoadAllAsync<T>() where T : class
    {
        var assets =
            await Background.Run(() => m_slots.Select(slot => (T?)Take(slot, typeof(T))).OfType<T>().ToArray());
        if (!m_areAssetsGone) return assets;

        UnloadAssets();
        return [];
    }

    /// <summary>
    /// Closes the bundle, so that nothing more can be loaded from it. Assets that were loaded before still work,
    /// unless they are unloaded as well.
    /// </summary>
    public void Unload(bool withAssets)
    {
        IsLoaded = false;
        m_library.Remove(this);
        m_areAssetsGone |= withAssets;
        if (withAssets) UnloadAssets();
    }

    internal object? Find(Type kind, string name)
    {
        foreach (var slot in m_byName.GetValueOrDefault(name) ?? [])
            if (Take(slot, kind) is { } asset) return asset;
        return null;
    }

    /// <summary>
    /// Templates and data of this bundle look here first: a plain file name means a file of the same bundle.
    /// </summary>
    object? ITemplateAssets.FindAsset(Type type, string path) => Find(type, path) ?? m_library.FindAsset(type, path);

    SceneObject? ITemplateAssets.FindTemplate(string path) => Load<SceneObject>(path) ?? m_library.FindTemplate(path);

    object? Take(Slot slot, Type kind)
    {
        if (!IsLoaded) return null;
        if (kind == typeof(Texture) && slot.Stored.Picture is { } picture)
            return Guard(slot, () => TextureOf(slot, picture));
        if (slot.Type is not { } type || !kind.IsAssignableFrom(type)) return null;

        using var _ = slot.Stored.Kind == AssetKind.Template ? TemplateLock.EnterScope() : slot.Lock.EnterScope();
        // A picture that was unloaded alone can be loaded again.
        if (slot.Asset is IMortal { IsAlive: false }) slot.Asset = null;
        // A template that uses itself as a part finds nothing.
        if (slot.Asset != null || slot.IsDecoding) return slot.Asset;

        slot.IsDecoding = true;
        slot.Asset = Guard(slot, () => Decode(slot.Stored, type));
        slot.IsDecoding = false;
        return slot.Asset;
    }

    /// <summary>
    /// Failures aren't remembered, because what was missing may exist at the next try. They aren't reported if the
    /// bundle was unloaded meanwhile, because whoever needs it loads it again.
    /// </summary>
    object? Guard(Slot slot, Func<object> decode)
    {
        try { return decode(); }
        catch (Exception error)
        {
            if (IsLoaded) Log.Error(error, $"{slot.Stored.Path} in bundle {Name}");
            return null;
        }
    }

    object Decode(StoredAsset stored, Type type)
    {
        string name = Slot.FileName(stored.Path);
        var content = stored.Content.Span;
        switch (stored.Kind)
        {
            case AssetKind.Picture:
                var (page, x, y, width, height, slice, pivot) = stored.Picture!;
                return new Sprite(Path.GetFileNameWithoutExtension(name), PageOf(page), x, y, width, height)
                {
                    Slice = slice, Pivot = pivot,
                };
            case AssetKind.Sound: return WaveFile.Read(name, stored.Content);
            case AssetKind.Text: return new TextAsset(name, Encoding.UTF8.GetString(content));
            case AssetKind.Template:
                return TemplateReader.Read(
                    stored.Path, Encoding.UTF8.GetString(content), m_library.Components, this);
            case AssetKind.Data:
                var data = (DataAsset)JsonMapper.Read(type, content);
                data.Complete(name, this);
                return data;
            default: return new BytesAsset(name, stored.Content);
        }
    }

    Texture PageOf(int index)
    {
        lock (m_storedPages[index])
        {
            var stored = m_storedPages[index];
            if (m_pages[index] is { IsAlive: true } page) return page;

            page = m_pages[index] = new Texture($"{Name}/{index}", stored.Width, stored.Height)
            {
                Density = stored.Density,
                Source = () => PixelStore.Unpack(stored),
            };
            m_library.Unseen.Add(page);
            return page;
        }
    }

    /// <summary>The texture of a picture. A picture that shares its texture with others is copied out of it.</summary>
    Texture TextureOf(Slot slot, StoredPicture picture)
    {
        var page = m_storedPages[picture.Page];
        if (picture.Width == page.Width && picture.Height == page.Height) return PageOf(picture.Page);

        lock (slot)
        {
            return slot.Cut ??= new Texture(Slot.FileName(slot.Stored.Path), picture.Width, picture.Height,
                PixelStore.Cut(PixelStore.Unpack(page), page.Width, picture))
            {
                Density = page.Density,
            };
        }
    }

    void UnloadAssets()
    {
        foreach (var page in m_pages) page?.Unload();
        foreach (var slot in m_slots)
        {
            slot.Cut?.Unload();
            switch (slot.Asset)
            {
                case AudioClip sound: sound.Unload(); break;
                case DataAsset data: data.Unload(); break;
                case SceneObject template: template.Destroy(); break;
            }
        }
    }

    /// <summary>A file and what has become of it.</summary>
    sealed class Slot(StoredAsset stored)
    {
        public readonly Lock Lock = new();
        public StoredAsset Stored => stored;
        public object? Asset;
        public Texture? Cut;
        public bool IsDecoding;

        /// <summary>The asset's class; null for data of a class that the program doesn't know.</summary>
        public Type? Type => stored.Kind switch
        {
            AssetKind.Picture => typeof(Sprite),
            AssetKind.Sound => typeof(AudioClip),
            AssetKind.Text => typeof(TextAsset),
            AssetKind.Template => typeof(SceneObject),
            AssetKind.Data => ClassNames.Find(typeof(DataAsset), stored.ClassName),
            _ => typeof(BytesAsset),
        };

        public static string FileName(string path) => path[(path.LastIndexOf('/') + 1)..];

        public IEnumerable<string> Names()
        {
            string path = stored.Path;
            string file = FileName(path);
            int dot = file.LastIndexOf('.');
            int ending = dot > 0 ? file.Length - dot : 0;
            return new[] { path, path[..^ending], file, file[..^ending] }.Distinct();
        }
    }
}
