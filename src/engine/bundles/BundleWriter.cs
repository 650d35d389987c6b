using System.Text;
using kvo.engine.formats;

namespace kvo.engine.bundles;

/// <summary>A picture's place on a shared texture, counted from the upper left.</summary>
public readonly record struct AtlasPlace(string Path, int X, int Y, int Width, int Height, Slice Slice, Vector2 Pivot);

/// <summary>
/// Makes a bundle. Files are given by their whole asset path and found later by it or by the bare file name, with or
/// without ending; so no two files of a bundle may share a name. The same content gives the same bytes, in whatever
/// order it was added.
/// </summary>
public sealed class BundleWriter(string name)
{
    /// <summary>The version of the layout. When it rises, stored bundles have to be built again.</summary>
    public const int Version = 2;

    readonly SortedDictionary<string, StoredAsset> m_assets = new(StringComparer.Ordinal);
    readonly List<StoredPage> m_pages = [];

    /// <summary>
    /// Adds a picture with a texture of its own. Pixels are RGBA rows from the top, colours multiplied by alpha;
    /// <paramref name="density"/> tells how many of them make one unit.
    /// </summary>
    public void AddPicture(string path, int width, int height, byte[] pixels, Slice slice = default,
        Vector2? pivot = null, float density = 1f) =>
        AddAtlas(width, height, density, pixels,
            new AtlasPlace(path, 0, 0, width, height, slice, pivot ?? new Vector2(0.5f)));

    /// <summary>Adds pictures that share a texture: drawn one after the other, they cost one call.</summary>
    public void AddAtlas(int width, int height, float density, byte[] pixels,
        params IReadOnlyList<AtlasPlace> places)
    {
        foreach (var (path, x, y, w, h, slice, pivot) in places)
        {
            if (x < 0 || y < 0 || w < 1 || h < 1 || x + w > width || y + h > height)
                throw new ArgumentException(
                    $"{path} at {x},{y} with {w} x {h} doesn't stand on its texture of {width} x {height}.");
            Add(new StoredAsset(path, AssetKind.Picture, "", default,
                new StoredPicture(m_pages.Count, x, y, w, h, slice, pivot)));
        }
        m_pages.Add(PixelStore.Pack(width, height, pixels, density));
    }

    /// <summary>Adds a sound from the bytes of a WAV file.</summary>
    public void AddSound(string path, byte[] wav) => Add(new StoredAsset(path, AssetKind.Sound, "", wav));

    public void AddText(string path, string text) =>
        Add(new StoredAsset(path, AssetKind.Text, "", Encoding.UTF8.GetBytes(text)));

    public void AddTemplate(string path, string text) =>
        Add(new StoredAsset(path, AssetKind.Template, "", Encoding.UTF8.GetBytes(text)));

    public void AddData(string path, DataAsset data) =>
        Add(new StoredAsset(path, AssetKind.Data, data.GetType().FullName!,
            Encoding.UTF8.GetBytes(JsonMapper.Write(data))));

    public void AddBytes(string path, byte[] bytes) => Add(new StoredAsset(path, AssetKind.Bytes, "", bytes));

    /// <summary>Takes over all files of a finished bundle, as they are.</summary>
    public void AddAll(byte[] bundle)
    {
        var other = BundleFile.Read(bundle);
        foreach (var asset in other.Assets)
            Add(asset.Picture is { } picture
                ? asset with { Picture = picture with { Page = m_pages.Count + picture.Page } } : asset);
        m_pages.AddRange(other.Pages);
    }

    public byte[] ToArray()
    {
        // Textures are sorted by their pictures, so that the order in which they were added has no effect.
        var order = m_assets.Values.Select(asset => asset.Picture?.Page).OfType<int>().Distinct().ToList();
        var assets = m_assets.Values.Select(asset => asset.Picture is { } picture
            ? asset with { Picture = picture with { Page = order.IndexOf(picture.Page) } }
            : asset);
        return new BundleFile(name, [.. order.Select(page => m_pages[page])], [.. assets]).Write();
    }

    void Add(StoredAsset asset)
    {
        string file = asset.Path[(asset.Path.LastIndexOf('/') + 1)..];
        if (!m_assets.TryAdd(file, asset))
            throw new ArgumentException(
                $"{asset.Path} and {m_assets[file].Path} have the same file name in one bundle.");
    }
}
