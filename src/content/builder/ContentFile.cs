using kvo.content.art.pictures;
using kvo.engine.bundles;
using kvo.engine.drawing;
using kvo.engine.formats;

namespace kvo.content.builder;

/// <summary>One file of the game's content under its asset path.</summary>
/// <param name="Type">The class by which templates and the game ask for the file.</param>
/// <param name="Key">A text that changes with everything that decides what the file holds.</param>
/// <param name="AddTo">Makes the file and adds it to a bundle; this may take long.</param>
public sealed record ContentFile(string Path, Type Type, string Key, Action<BundleWriter> AddTo)
{
    /// <summary>The picture, if the file is one: pictures are drawn together, because they share textures.</summary>
    public PictureJob? Picture { get; private init; }

    /// <summary>How long making the file takes, compared with others: only the order counts.</summary>
    public int Effort { get; init; }

    /// <summary>How many pictures could be drawn in the time that making the file takes, roughly.</summary>
    public int Pictures { get; init; } = 1;

    public static ContentFile Of(string path, PictureJob picture) =>
        new(path, typeof(Sprite), picture.Key, static _ => { })
        {
            Picture = picture with { Name = path },
            Effort = 1,
        };

    public static ContentFile Of(string path, DataAsset data)
    {
        var json = new Lazy<string>(() => JsonMapper.Write(data));
        return new ContentFile(path, data.GetType(), SourceDigest.Hash($"{data.GetType().FullName} {json.Value}"),
            bundle => bundle.AddData(path, data));
    }

    public static ContentFile Of(string path, string text) =>
        new(path, typeof(TextAsset), SourceDigest.Hash(text), bundle => bundle.AddText(path, text));
}
