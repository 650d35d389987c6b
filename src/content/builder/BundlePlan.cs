using kvo.client;
using kvo.content.art.pictures;
using kvo.engine.bundles;

namespace kvo.content.builder;

/// <summary>A bundle before it is created: its files, and the other bundles that have to be loaded with it.</summary>
sealed class BundlePlan(string name, bool isEnciphered = false)
{
    /// <summary>The largest side of a picture that shares a texture. Larger ones have their own.</summary>
    const int LargestShared = 1024;

    readonly SortedDictionary<string, ContentFile> m_files = new(StringComparer.Ordinal);
    string? m_key;

    public string Name => name;
    public IEnumerable<ContentFile> Files => m_files.Values;

    /// <summary>The other bundles that the templates and tables refer to.</summary>
    public SortedSet<string> Needs { get; } = new(StringComparer.Ordinal);

    /// <summary>The approximate work for the bundle. The longest work begins first.</summary>
    public int Effort => m_files.Values.Sum(file => file.Effort);

    /// <summary>The part of this bundle in all the work, for the progress.</summary>
    public int Share => m_files.Values.Sum(file => file.Pictures);

    /// <summary>
    /// The key of the content. The same content always has the same key, so a bundle with a known key needn't be
    /// created again.
    /// </summary>
    public string Key => m_key ??= SourceDigest.Hash(
        $"{BundleWriter.Version} {name} {(isEnciphered ? ClientSettings.BundleKey : null)}\n"
            + string.Join('\n', m_files.Values.Select(file => $"{file.Path} {file.Key}")));

    /// <summary>Adds a file. The game finds files by name, so there can be only one of each name.</summary>
    /// <returns>The other file with the same name, or null. Adding the same file twice is allowed.</returns>
    public ContentFile? Add(ContentFile file)
    {
        m_key = null;
        string bare = Path.GetFileName(file.Path);
        if (m_files.TryAdd(bare, file) || m_files[bare].Path == file.Path && m_files[bare].Key == file.Key) return null;
        return m_files[bare];
    }

    /// <param name="cache">Stores finished textures, so that they needn't be drawn again when only the texts beside
    /// them have changed.</param>
    public byte[] Make(BuildCache cache)
    {
        var writer = new BundleWriter(name);
        foreach (var file in m_files.Values) file.AddTo(writer);
        var pictures = m_files.Values.Select(file => file.Picture).OfType<PictureJob>().ToList();
        // If nothing else can change, the whole bundle is stored under a key of the same quality.
        bool keepsPages = pictures.Count < m_files.Count;
        var pages = PagesOf(pictures).ToList();
        var made = new byte[pages.Count][];
        Parallel.For(0, pages.Count, i =>
            made[i] = keepsPages ? cache.Take(KeyOf(pages[i]), () => Make(pages[i])) : Make(pages[i]));
        foreach (byte[] page in made) writer.AddAll(page);
        byte[] bundle = writer.ToArray();
        return isEnciphered ? new cLightCoder(ClientSettings.BundleKey).DecryptEx(bundle) : bundle;
    }

    static IEnumerable<Atlas> PagesOf(List<PictureJob> pictures)
    {
        var alone = pictures.Where(picture => pictures.Count == 1
            || Math.Max(picture.Width, picture.Height) > LargestShared).ToList();
        return alone.Select(Atlas.Of).Concat(
            pictures.Except(alone).GroupBy(picture => picture.Density).SelectMany(alike => Atlas.Pack(alike)));
    }

    static string KeyOf(Atlas page)
    {
        var places = page.Places.Select(place => $"{place.Picture.Name} {place.Picture.Key} {place.X} {place.Y}");
        return SourceDigest.Hash($"page {BundleWriter.Version} {string.Join('\n', places)}");
    }

    /// <summary>Draws a texture, as its own bundle.</summary>
    static byte[] Make(Atlas page)
    {
        var writer = new BundleWriter("page");
        writer.AddAtlas(page.Width, page.Height, page.Places[0].Picture.Density, page.Draw(),
        [
            .. page.Places.Select(place => new AtlasPlace(place.Picture.Name, place.X, place.Y, place.Picture.Width,
                place.Picture.Height, place.Picture.Slice, place.Picture.Pivot)),
        ]);
        return writer.ToArray();
    }
}
