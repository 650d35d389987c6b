using kvo.content.art.figures;

namespace kvo.content.builder;

/// <summary>A figure's skeleton with its pictures beside it.</summary>
static class FigureFiles
{
    /// <param name="path">The path of the skeleton.</param>
    public static IEnumerable<ContentFile> Of(string path, MovingFigure figure) =>
    [
        ContentFile.Of(path, figure.Skeleton),
        .. figure.Pictures.Select(picture =>
            ContentFile.Of($"{path[..(path.LastIndexOf('/') + 1)]}{picture.Name}.png", picture)),
    ];
}
