/*
 * Finds tables by file name and cards by their parent folder, in a list that is split up once at
 * construction.
 */
using kvo.database;
using kvo.engine.formats;

namespace kvo.server.data;

/// <summary>
/// Tables that are in memory already, by their asset paths, such as "MasterData/Data/quest_data.asset".
/// </summary>
public sealed class AssetData(IEnumerable<KeyValuePair<string, DataAsset>> assets) : IMasterData
{
    readonly (string Folder, string Name, DataAsset Data)[] m_assets =
        [.. assets.Select(asset =>
            (Path.GetFileName(Path.GetDirectoryName(asset.Key)) ?? "", Path.GetFileName(asset.Key), asset.Value))];

    /// <summary>
    /// The folder is ignored, so the first asset with that file name counts. If it is missing or of
    /// another type, the caller gets a new table, not null.
    /// </summary>
    public T Table<T>(string name) where T : DataAsset, new() =>
        m_assets.FirstOrDefault(asset => asset.Name == name).Data as T ?? new T();

    public IReadOnlyList<cUnitCard> Cards(string folder) =>
        [.. m_assets.Where(asset => asset.Folder == folder).Select(asset => asset.Data).OfType<cUnitCard>()];
}
