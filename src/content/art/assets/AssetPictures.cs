using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>All pictures that the game looks up by their paths, from "pictures.txt" and the tables.</summary>
public static class AssetPictures
{
    /// <summary>
    /// Lists the pictures. Each has the name of the path that the game uses, with or without an extension.
    /// </summary>
    /// <param name="folder">The folder with "look" and the tables.</param>
    public static IReadOnlyList<PictureAsset> List(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        var drawings = new ArtPictures(art);
        var file = AssetFile.Read(folder, "look/pictures.txt", errors);
        var pictures = new List<PictureAsset>();
        foreach (var asset in new AssetNames(file, book, errors).All())
            errors.Try(asset.Place, () => pictures.Add(new PictureAsset(asset.Place,
                drawings.Find(asset.Drawing, asset.Path, asset.Title)
                    ?? throw asset.Fault($"nothing is drawn as \"{asset.Drawing}\""))));
        return pictures;
    }
}
