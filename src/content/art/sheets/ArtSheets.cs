/*
 * Maps the names of sheets to functions that draw them, so that art can be checked by eye. Draw
 * looks up the name, reads the art library from the look folder and passes both folder and target
 * file on to the function it found. Simple sheets gather their pictures or figures here and leave
 * the layout to GridSheet or MotionSheet; the others have a class of their own. The chosen
 * function also saves the file.
 */
using kvo.content.art.figures;
using kvo.content.art.pictures;

namespace kvo.content.art.sheets;

/// <summary>Sheets that show pictures side by side, to check changed outlines.</summary>
public static class ArtSheets
{
    /// <summary>
    /// The arguments are the library, the look folder and the file to write. Only the kit sheet
    /// needs the folder, because it reads its own list from there. An entry's pictures are drawn
    /// when its function runs, so asking for one sheet doesn't draw the others.
    /// </summary>
    static readonly Dictionary<string, Action<ArtLibrary, string, string>> Sheets = new()
    {
        ["kit"] = KitSheet.Draw,
        ["icons"] = (art, _, file) =>
            GridSheet.Draw(file, Icons(art, ""), columns: 12, width: 106, height: 72, color: "paper"),
        ["small-icons"] = (art, _, file) =>
            GridSheet.Draw(file, Icons(art, ".28"), columns: 12, width: 106, height: 40, color: "paper"),
        ["backgrounds"] = (art, _, file) =>
            GridSheet.Draw(file, Scenes(art), columns: 4, width: 400, height: 226, scale: 0.3f),
        ["album"] = (art, _, file) =>
            GridSheet.Draw(file,
            [.. art.Album.Select(picture => ScenePictures.Find(art, picture.Name)!.Draw(picture.Name))],
            columns: 2, width: 1290, height: 730),
        ["maps"] = (art, _, file) => MapSheet.Draw(art, file),
        ["figures"] = (art, _, file) => FigureSheet.Draw(art, file),
        ["moves"] = (art, _, file) =>
            MotionSheet.Draw(file, [.. art.Recipes.Take(8).Select(recipe => FigureSkeleton.Build(art, recipe))],
                scale: 0.75f),
        ["enemies"] = (art, _, file) =>
            MotionSheet.Draw(file, [.. art.Poses.Enemies.Values.Select(plan => EnemySkeleton.Build(art, plan))],
                scale: 0.5f),
        ["standing"] = (art, _, file) => StandingSheet.Draw(art, file),
        ["moods"] = (art, _, file) =>
            MotionSheet.Draw(file, [.. art.Recipes.Skip(20).Select(recipe => StandingSkeleton.Build(art, recipe))],
                scale: 0.25f, size: 3f),
        ["banners"] = (art, _, file) => GridSheet.Draw(file, Banners(art), columns: 2, width: 820, height: 370),
        ["cut-ins"] = (art, _, file) =>
            GridSheet.Draw(file,
                [.. art.Recipes.Select(recipe => StillPictures.Find(art, $"cutin.{recipe.Name}")!.Draw(recipe.Name))],
                columns: 5, width: 460, height: 215, scale: 0.5f),
        ["effects"] = (art, _, file) =>
            MotionSheet.Draw(file, [.. art.Effects.Select(effect => EffectSkeleton.Build(art, effect))],
                scale: 0.8f, color: "#78B97B"),
        ["faces"] = (art, _, file) => FaceSheet.Draw(art, file),
    };

    public static IEnumerable<string> Names => Sheets.Keys;

    /// <summary>
    /// Draws a sheet into a PNG file. <paramref name="look"/> is the folder with outlines and recipes.
    /// </summary>
    public static void Draw(string name, string file, string look)
    {
        // The name is checked before the library is read, so an unknown one fails early.
        if (!Sheets.TryGetValue(name, out var draw))
            throw new FormatException($"\"{name}\" is no sheet; expected {string.Join(", ", Names)}");

        draw(ArtLibrary.Read(look), look, file);
    }

    /// <summary>
    /// The size is a suffix for the search only; the picture is drawn under the plain part name.
    /// Find has to know each icon with that suffix.
    /// </summary>
    static List<Picture> Icons(ArtLibrary art, string size) =>
    [
        .. art.Parts.Where(part => KitPictures.IsIcon(part.Name))
            .Select(part => KitPictures.Find(art, part.Name + size)!.Draw(part.Name)),
    ];

    /// <summary>
    /// The last two names are added after the filter, whether or not a part is called so, and
    /// Concat would keep a duplicate.
    /// </summary>
    static List<Picture> Scenes(ArtLibrary art) =>
    [
        .. art.Parts.Select(part => part.Name)
            .Where(name => name.StartsWith("background.", StringComparison.Ordinal)
                || name.StartsWith("login.", StringComparison.Ordinal))
            .Concat(["background.unit.fire", "background.unit.dark"])
            .Select(name => ScenePictures.Find(art, name)!.Draw(name)),
    ];

    /// <summary>
    /// At(1f) asks for one pixel per unit, whatever density Find has chosen.
    /// </summary>
    static List<Picture> Banners(ArtLibrary art) =>
    [
        .. art.Poses.Banners.Keys.Select(name =>
            new ArtPictures(art).Find($"banner.{name}", name, "みそかのお返しまつり")!.At(1f).Draw()),
    ];
}
