using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art;

/// <summary>
/// All drawings by name, in any useful size. Templates use these names. <see cref="assets.AssetPictures"/> lists the
/// pictures that the game finds by path, <see cref="MovingFigures"/> everything that moves.
/// </summary>
public sealed class ArtPictures(ArtLibrary art)
{
    /// <summary>
    /// Finds a picture by its name, such as "kit.panel", "icon.gold.48", "background.home" or "face.haru.124"; none if
    /// nothing is drawn under this name.
    /// </summary>
    public PictureJob? Find(string name) => Find(name, name);

    static float DensityOf(string drawing) =>
        drawing.StartsWith("figure.", StringComparison.Ordinal) ? StandingSkeleton.Density : PictureJob.Sharp;

    /// <summary>Finds a drawing and gives it another name, perhaps with a title written on it.</summary>
    public PictureJob? Find(string drawing, string name, string? title = null)
    {
        var sketch = KitPictures.Find(art, drawing) ?? ScenePictures.Find(art, drawing)
            ?? StillPictures.Find(art, drawing) ?? WordPictures.Find(drawing);
        if (sketch != null && !string.IsNullOrEmpty(title)) sketch = sketch.WithTitle(drawing, title);
        return sketch == null ? null : new PictureJob(name, sketch, DensityOf(drawing));
    }
}
