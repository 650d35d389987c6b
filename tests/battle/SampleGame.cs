using kvo.content.builder;
using kvo.content.tables;
using kvo.engine.formats;

namespace kvo.battle.tests;

/// <summary>Tables and maps of the sample game, made from its texts. Tests share them and never write to them.</summary>
static class SampleGame
{
    static readonly Lazy<Dictionary<string, DataAsset>> Assets = new(static () =>
        GameTables.Build(BuildFolders.UsualContent).ToDictionary(static asset => asset.Path, static asset => asset.Data));

    /// <summary>By its whole path, such as "MapStage/mapStage_10000/stage_10000.asset"; null when there is none.</summary>
    public static object? Find(string path) => Assets.Value.GetValueOrDefault(path);

    /// <param name="name">A file name of <see cref="MasterDataTables"/>.</param>
    public static T Table<T>(string name) where T : DataAsset => (T)Assets.Value[$"MasterData/Data/{name}"];

    public static cQuestData[] Quests => Table<cQuestDataTable>(MasterDataTables.FILE_NAME_QUEST_DATA).table;

    /// <summary>Everything that a battle asks, as the sample game has it.</summary>
    public static BattleTables Tables { get; } = new(
        static name => Find($"MasterData/Data/{name}"),
        static folder => Assets.Value.Where(asset => asset.Key.StartsWith($"MasterData/{folder}/", StringComparison.Ordinal)).Select(static asset => asset.Value as cCharacterBase));

    public static StageFiles Stage(int mapId) => StageFiles.Load(mapId, Find);
}
