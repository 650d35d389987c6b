using kvo.content.art;
using kvo.content.builder;
using kvo.content.tables;
using kvo.content.tables.sheets;
using kvo.engine.formats;

namespace kvo.battle.tests;

/// <summary>
/// Tables, maps and figures of the sample game, created from its texts. Tests share them and must not change them.
/// </summary>
static class SampleGame
{
    static readonly ArtLibrary Art = ArtLibrary.Read(Path.Combine(BuildFolders.UsualContent, "look"));
    static readonly SheetBook Sheets = GameTables.ReadSheets(BuildFolders.UsualContent, Art, new());
    static readonly Dictionary<string, DataAsset> Assets =
        GameTables.Build(BuildFolders.UsualContent, Art, Sheets, new())
            .ToDictionary(static asset => asset.Path, static asset => asset.Data);
    static readonly Lazy<FigureSet> AllFigures = new(ReadFigures);

    /// <summary>The tables that battles need, from the sample game.</summary>
    public static BattleTables Tables { get; } = new(
        static name => Find($"MasterData/Data/{name}"),
        static folder =>
            Assets.Where(asset => asset.Key.StartsWith($"MasterData/{folder}/", StringComparison.Ordinal))
                .Select(static asset => asset.Value as cCharacterBase));

    /// <summary>The figures of all units, support units and enemies, without costumes.</summary>
    public static FigureSet Figures => AllFigures.Value;

    public static cQuestData[] Quests => Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA).table;

    /// <summary>
    /// Finds an asset by its whole path, such as "MapStage/mapStage_10000/stage_10000.asset"; null when there is none.
    /// </summary>
    public static object? Find(string path) => Assets.GetValueOrDefault(path);

    /// <param name="name">A file name of <see cref="MasterDataTables"/>.</param>
    public static T Table<T>(string name) where T : DataAsset => (T)Assets[$"MasterData/Data/{name}"];

    public static StageFiles Stage(int mapId) => StageFiles.Load(mapId, Find);

    static FigureSet ReadFigures()
    {
        var figures = new FigureSet();
        foreach (var row in new[] { "units", "supports", "enemies" }.SelectMany(static table => Sheets[table].Rows))
            figures.Add(
                int.Parse(row["resource"]), CharacterType.DrawIllust.Normal,
                MovingFigures.Find(Art, row["recipe"])!.Skeleton);
        return figures;
    }
}
