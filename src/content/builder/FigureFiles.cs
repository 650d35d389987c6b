using kvo.content.art.figures;

namespace kvo.content.builder;

/// <summary>A figure's skeleton with its pictures beside it.</summary>
static class FigureFiles
{
    /// <param name="path">The path of the skeleton.</param>
    public static IEnumerable<ContentFile> Of(string path, MovingFigure figure)
    {
        // "haru/body" becomes "haru.body", because several figures may share a folder in which names have to be
        // different.
        foreach (var skin in figure.Skeleton.skins)
            foreach (var attachment in skin.attachments) attachment.picture = Flat(attachment.picture);
        var folder = path[..path.LastIndexOf('/')];
        return [ContentFile.Of(path, figure.Skeleton),
            .. figure.Pictures.Select(picture => ContentFile.Of($"{folder}/{Flat(picture.Name)}.png", picture))];
    }

    static string Flat(string name) => name.Replace('/', '.');
}
