using kvo.database;

namespace kvo.content.tables.plans;

/// <summary>
/// The assets that need no class and folder in "tables.txt": the tables that client and server load.
/// </summary>
public static class KnownAssets
{
    static readonly string DataFolder = $"{MasterDataTables.MASTER_DATA_FOLDER}/{MasterDataTables.DATA_FOLDER}";

    public static IReadOnlyList<MasterDataTable> All { get; } =
    [
        .. MasterDataTables.All.Select(table => table with { Name = $"{DataFolder}/{table.Name}" }),
        .. ServerTables.All.Select(table => table with { Name = $"{ServerTables.FOLDER}/{table.Name}" }),
    ];

    /// <param name="name">The asset's name, such as "quest_data", or a card's path from its folder on.</param>
    /// <returns>The full path and the class.</returns>
    public static MasterDataTable? Find(string name) =>
        All.FirstOrDefault(table => Path.GetFileNameWithoutExtension(table.Name) == name)
        ?? MasterDataTables.CardFolders
            .Where(folder => name.StartsWith($"{folder.Name}/", StringComparison.Ordinal))
            .Select(folder => folder with { Name = $"{MasterDataTables.MASTER_DATA_FOLDER}/{name}" })
            .FirstOrDefault();
}
