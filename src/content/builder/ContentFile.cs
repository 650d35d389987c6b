using kvo.content.art.pictures;
using kvo.engine.bundles;
using kvo.engine.drawing;
using kvo.engine.formats;

namespace kvo.content.builder;

/// <summary>One file of the game's content under its asset path.</summary>
/// <param name="Type">The class with which templates and the game ask for the file.</param>
/// <param name="Key">A text that changes when the content of the file would change.</param>
/// <param name="AddTo">Creates the file and adds it to a bundle. This may take long.</param>
public sealed record ContentFile(string Path, Type Type, string Key, Action<BundleWriter> AddTo)
{
    /// <summary>The line of the content that asks for the file.</summary>
    public ContentPlace Place { get; init; } = new(Path, 1);

    /// <summary>The picture, if the file is one. Pictures are drawn together, because they share textures.</summary>
    public PictureJob? Picture { get; private init; }

    /// <summary>The work for the file compared with others. Only the order matters.</summary>
    public int Effort { get; init; }

    /// <summary>How many pictures could be drawn in about the same time.</summary>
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
