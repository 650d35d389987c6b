/*
 * Keeps the shop goods by id, and the shop tabs, for lookup. Init fills both from the master data
 * and must run first: until then there are no goods to find.
 */
namespace kvo.client.shop;

public sealed class ShopDataBase : Singleton<ShopDataBase>
{
    Dictionary<int, cShopData> m_rows = [];
    cShopTabTable m_tabs = new();

    public IReadOnlyCollection<cShopData> Rows => m_rows.Values;

    /// <summary>Goods of other platforms stay out.</summary>
    public void Init()
    {
        m_rows = [];
        // Of rows that share an id, the first one for this platform stays.
        foreach (var row in MasterData.Table<cShopDataTable>(MasterDataTables.FILE_NAME_SHOP).table)
            if (cTargetPlatformExpand.IsTargetEnvironment((TargetPlatform)row.targetPlatform)) m_rows.TryAdd(row.id, row);
        m_tabs = MasterData.Table<cShopTabTable>(MasterDataTables.FILE_NAME_SHOP_TAB);
    }

    public cShopData? GetData(int key) => m_rows.GetValueOrDefault(key);
    public cShopTab? GetShopTabData(int id) => m_tabs.GetData(id);
}
