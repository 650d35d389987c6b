using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>
/// Sheets that show what the pictures look like. Whoever changes an outline draws one and looks at it.
/// </summary>
public static class ArtSheets
{
    static readonly Dictionary<string, Action<ArtLibrary, string, string>> Sheets = new()
    {
        ["kit"] = KitSheet.Draw,
        ["icons"] = (art, _, file) => GridSheet.Draw(file, Icons(art, ""), columns: 12, width: 106, height: 72, color: "paper"),
        ["small-icons"] = (art, _, file) => GridSheet.Draw(file, Icons(art, ".28"), columns: 12, width: 106, height: 40, color: "paper"),
        ["backgrounds"] = (art, _, file) => GridSheet.Draw(file, Scenes(art), columns: 4, width: 400, height: 226, scale: 0.3f),
        ["maps"] = MapSheet.Draw,
        ["figures"] = FigureSheet.DrawAll,
        ["moves"] = FigureSheet.DrawMoves,
    };

    public static IEnumerable<string> Names => Sheets.Keys;

    /// <summary>Draws a sheet into a PNG file. <paramref name="look"/> is the folder with outlines and recipes.</summary>
    public static void Draw(string name, string file, string look)
    {
        if (!Sheets.TryGetValue(name, out var draw))
            throw new ArgumentException($"\"{name}\" is no sheet; expected {string.Join(", ", Names)}");

        draw(ArtLibrary.Read(look), look, file);
    }

    static List<Picture> Icons(ArtLibrary art, string size) =>
    [
        .. art.Parts.Where(part => KitPictures.IsIcon(part.Name)).Select(part => KitPictures.Find(art, part.Name + size)!.Draw(part.Name)),
    ];

    static List<Picture> Scenes(ArtLibrary art) =>
    [
        .. art.Parts.Select(part => part.Name)
            .Where(name => name.StartsWith("background.", StringComparison.Ordinal) || name.StartsWith("login.", StringComparison.Ordinal))
            .Concat(["background.unit.fire", "background.unit.dark"])
            .Select(name => ScenePictures.Find(art, name)!.Draw(name)),
    ];
}
