using kvo.client;
using kvo.content.art.pictures;
using kvo.engine.bundles;

namespace kvo.content.builder;

/// <summary>A bundle before it is made: its files, and the other bundles that must be loaded with it.</summary>
sealed class BundlePlan(string name, bool isEnciphered = false)
{
    /// <summary>The largest side of a picture that shares a texture; larger ones have one for themselves.</summary>
    const int LargestShared = 1024;

    readonly SortedDictionary<string, ContentFile> m_files = new(StringComparer.Ordinal);
    string? m_key;

    public string Name => name;
    public IEnumerable<ContentFile> Files => m_files.Values;

    /// <summary>The bundles that the templates and tables refer to, without this one.</summary>
    public SortedSet<string> Needs { get; } = new(StringComparer.Ordinal);

    /// <summary>How long making the bundle takes, roughly: the longest work begins first.</summary>
    public int Effort => m_files.Values.Sum(file => file.Effort);

    /// <summary>The share of the bundle in all that has to be made.</summary>
    public int Share => m_files.Values.Sum(file => file.Pictures);

    /// <summary>
    /// The key of the content: the same content gives the same one, so a bundle with a known key needn't be made again.
    /// </summary>
    public string Key => m_key ??= SourceDigest.Hash(
        $"{BundleWriter.Version} {name} {(isEnciphered ? ClientSettings.BundleKey : null)}\n{string.Join('\n', m_files.Values.Select(file => $"{file.Path} {file.Key}"))}");

    /// <summary>Adds a file. The game finds one by its bare name, so there can be only one of each.</summary>
    /// <returns>The file that stands in the way, or none. The same file may come twice.</returns>
    public ContentFile? Add(ContentFile file)
    {
        m_key = null;
        string bare = Path.GetFileName(file.Path);
        if (m_files.TryAdd(bare, file) || m_files[bare].Path == file.Path && m_files[bare].Key == file.Key) return null;
        return m_files[bare];
    }

    /// <param name="cache">Finished pages of pictures, which outlive a change of the texts beside them.</param>
    public byte[] Make(BuildCache cache)
    {
        var writer = new BundleWriter(name);
        foreach (var file in m_files.Values) file.AddTo(writer);
        var pictures = m_files.Values.Select(file => file.Picture).OfType<PictureJob>().ToList();
        // Where nothing else can change, the whole bundle is kept under a key that is just as good.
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

    static string KeyOf(Atlas page) => SourceDigest.Hash(
        $"page {BundleWriter.Version} {string.Join('\n', page.Places.Select(place => $"{place.Picture.Name} {place.Picture.Key} {place.X} {place.Y}"))}");

    /// <summary>Draws a page, as a bundle of its own.</summary>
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
