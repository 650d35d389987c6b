/*
 * Builds the game's tables on first use and shares the one list between three views: master data
 * by short path, a server-side lookup and the search definitions.
 */
using kvo.content.builder;
using kvo.content.tables;
using kvo.server.data;

namespace kvo.client.tests.player;

/// <summary>The game's own tables, created once.</summary>
static class RealContent
{
    const string MasterData = MasterDataTables.MASTER_DATA_FOLDER + "/";

    /// <summary>
    /// Must stay above Assets: static initializers run in textual order, and Assets reads this
    /// list.
    /// </summary>
    static readonly IReadOnlyList<GameAsset> All = GameTables.Build(BuildFolders.UsualContent);

    public static IReadOnlyList<(string Path, DataAsset Data)> Assets { get; } =
        [.. All.Where(static asset => asset.Path.StartsWith(MasterData, StringComparison.Ordinal))
            .Select(static asset => (asset.Path[MasterData.Length..], asset.Data))];

    /// <summary>
    /// Each access wraps the shared assets in a new AssetData.
    /// </summary>
    public static IMasterData OfServer =>
        new AssetData(All.Select(static asset => KeyValuePair.Create(asset.Path, asset.Data)));

    /// <summary>The definitions of sorting and filters, by whole path.</summary>
    public static IEnumerable<GameAsset> SearchDefinitions =>
        All.Where(static asset => asset.Data is Filter.oSearchData);
}
