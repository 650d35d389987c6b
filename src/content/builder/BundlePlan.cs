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

    public byte[] Make()
    {
        var writer = new BundleWriter(name);
        foreach (var file in m_files.Values) file.AddTo(writer);
        AddPictures(writer);
        byte[] bundle = writer.ToArray();
        return isEnciphered ? new cLightCoder(ClientSettings.BundleKey).DecryptEx(bundle) : bundle;
    }

    void AddPictures(BundleWriter writer)
    {
        var files = m_files.Values.Where(file => file.Picture != null).ToList();
        var pictures = new Picture[files.Count];
        // Unlike a query, this goes on by itself while all other threads are busy with other bundles.
        Parallel.For(0, files.Count, i => pictures[i] = files[i].Picture!.Draw() with { Name = files[i].Path });
        var alone = pictures.Where(picture => pictures.Length == 1
            || Math.Max(picture.Width, picture.Height) > LargestShared).ToList();
        foreach (var picture in alone)
            writer.AddPicture(picture.Name, picture.Width, picture.Height, picture.Pixels, picture.Slice,
                picture.Pivot, picture.Density);
        foreach (var alike in pictures.Except(alone).GroupBy(picture => picture.Density))
            foreach (var atlas in Atlas.Pack(alike)) AddAtlas(writer, atlas, alike.Key);
    }

    static void AddAtlas(BundleWriter writer, Atlas atlas, float density) =>
        writer.AddAtlas(atlas.Width, atlas.Height, density, atlas.Pixels,
        [
            .. atlas.Places.Select(place => new AtlasPlace(place.Picture.Name, place.X, place.Y, place.Picture.Width,
                place.Picture.Height, place.Picture.Slice, place.Picture.Pivot)),
        ]);
}
