using kvo.content.art;
using kvo.content.tables.checks;
using kvo.content.tables.derived;
using kvo.content.tables.links;
using kvo.content.tables.plans;
using kvo.content.tables.sheets;
using kvo.content.tables.stories;

namespace kvo.content.tables;

/// <summary>Converts the written tables to the records that the game loads.</summary>
public static class GameTables
{
    const string PlanFile = "tables.txt";
    const string LinkFile = "links.txt";

    /// <summary>
    /// Creates all assets of the master data, of the server and of the maps, in the order of "tables.txt", then the
    /// stories.
    /// </summary>
    /// <param name="folder">The folder with "tables.txt", the folder "game" and everything else that the tables refer
    /// to.</param>
    /// <exception cref="ContentException">Something doesn't fit; it tells all faults at once.</exception>
    public static IReadOnlyList<GameAsset> Build(string folder)
    {
        var errors = new ContentErrors();
        var art = ArtLibrary.Read(Path.Combine(folder, "look"));
        return Build(folder, art, ReadSheets(folder, art, errors), errors);
    }

    /// <param name="errors">Errors that were found before. They are reported together with all others.</param>
    public static IReadOnlyList<GameAsset> Build(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        ContentCheck.RunAll(folder, art, book, errors);
        CheckLinks(Path.Combine(folder, LinkFile), book, errors);
        var plan = new PlanReader(PlanFile, errors).Read(File.ReadAllText(Path.Combine(folder, PlanFile)));
        foreach (var missing in KnownAssets.All.Where(known => !plan.Assets.Any(asset => asset.Path == known.Name)))
            errors.Add(PlanFile, 1, $"{missing.Name} is missing; without a table its name alone is enough");

        var maker = new AssetMaker(plan, book, errors);
        List<GameAsset> assets =
            [.. plan.Assets.SelectMany(maker.Make), .. StoryBooks.Make(folder, art, book, errors)];
        errors.ThrowIfAny();
        return assets;
    }

    static void CheckKeys(string path, SheetBook book, ContentErrors errors)
    {
        var checker = new LinkChecker(book, errors);
        foreach (var rule in LinkReader.Read(LinkFile, File.ReadAllText(path), errors).Keys) checker.Check(rule);
    }

    static void CheckLinks(string path, SheetBook book, ContentErrors errors)
    {
        var rules = LinkReader.Read(LinkFile, File.ReadAllText(path), errors);
        var checker = new LinkChecker(book, errors);
        foreach (var link in rules.Links) checker.Check(link);
        foreach (var rule in rules.Names) checker.Check(rule);
    }

    /// <summary>Reads the tables from their files, and creates those that are derived from them.</summary>
    public static SheetBook ReadSheets(string folder, ArtLibrary art, ContentErrors errors)
    {
        var book = SheetBook.Read(Path.Combine(folder, "game"), errors);
        CheckKeys(Path.Combine(folder, LinkFile), book, errors);
        new StorySheets(book, errors).Add(Path.Combine(folder, "game", "stories"));
        CardSheets.Add(book, errors);
        new ProfileSheets(book, errors).Add();
        LikeSheets.Add(book);
        WaveSheets.Add(book, errors);
        PlaceSheets.Add(book);
        RoadSheets.Add(book, errors);
        ThingSheets.Add(book, art.Maps, errors);
        FacingSheets.Add(book);
        LevelSheets.Add(book);
        TicketSheets.Add(book);
        MarkerSheets.Add(book, errors);
        HeaderSheets.Add(book);
        GoodsSheets.Add(book);
        MusicSheets.Add(book, Path.Combine(folder, "sound", "numbers.tsv"), errors);
        return book;
    }
}
