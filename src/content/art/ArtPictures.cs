using kvo.content.art.pictures;

namespace kvo.content.art;

/// <summary>
/// Every picture of the game, drawn only when somebody asks: <see cref="All"/> for those that the game looks up by itself,
/// <see cref="Find"/> for those that templates name, in any size.
/// </summary>
public sealed class ArtPictures(ArtLibrary art)
{
    /// <summary>"kit.panel", "icon.gold.48", "glyph.back.24" …, or none if nothing is drawn under this name.</summary>
    public PictureJob? Find(string name) =>
        (KitPictures.Find(art, name) ?? ScenePictures.Find(art, name) ?? StillPictures.Find(art, name)) is { } sketch ? new PictureJob(name, sketch) : null;

    public IEnumerable<PictureJob> All() => art.Parts.Select(part => Find(part.Name)).OfType<PictureJob>();
}
