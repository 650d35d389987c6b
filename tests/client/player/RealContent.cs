using kvo.content.tables;

namespace kvo.client.tests.player;

/// <summary>The game's own tables, made once.</summary>
static class RealContent
{
    const string MasterData = MasterDataTables.MASTER_DATA_FOLDER + "/";

    public static IReadOnlyList<(string Path, DataAsset Data)> Assets { get; } =
    [
        .. GameTables.Build(FindFolder()).Where(static asset => asset.Path.StartsWith(MasterData, StringComparison.Ordinal))
            .Select(static asset => (asset.Path[MasterData.Length..], asset.Data)),
    ];

    static string FindFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (folder != null && !File.Exists(Path.Combine(folder.FullName, "Kvo.slnx"))) folder = folder.Parent;
        return Path.Combine(folder!.FullName, "src", "content");
    }
}
