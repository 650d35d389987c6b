using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>Everything that moves and that the game finds by path, from "figures.txt" and the tables.</summary>
public static class AssetFigures
{
    /// <param name="folder">The folder with "look" and the tables.</param>
    public static IReadOnlyList<FigureAsset> List(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        var file = AssetFile.Read(folder, "look/figures.txt", errors);
        var figures = new List<FigureAsset>();
        foreach (var asset in new AssetNames(file, book, errors).All())
            errors.Try(asset.Place, () => figures.Add(new FigureAsset(asset.Place, asset.Path,
                MovingFigures.Find(art, asset.Drawing)
                    ?? throw asset.Fault($"nothing moves as \"{asset.Drawing}\""))));
        return figures;
    }
}
