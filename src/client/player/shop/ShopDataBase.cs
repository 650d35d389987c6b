namespace kvo.client.player;

/// <summary>The goods of all shops, and the tabs in which they are offered.</summary>
public sealed class ShopDataBase : TableSingleton<ShopDataBase>
{
    cShopDataTable m_ShopDataTable = new();
    cShopTabTable m_shopTabTable = new();

    /// <summary>Reads the tables, without the goods of other platforms.</summary>
    public override void Init()
    {
        m_ShopDataTable = new()
        {
            table = Array.FindAll(MasterData.Table<cShopDataTable>(MasterDataTables.FILE_NAME_SHOP).table,
                static row => cTargetPlatformExpand.IsTargetEnvironment((TargetPlatform)row.targetPlatform)),
        };
        m_shopTabTable = MasterData.Table<cShopTabTable>(MasterDataTables.FILE_NAME_SHOP_TAB);
    }

    public cShopData? GetData(int id) => m_ShopDataTable.GetData(id);
    public IReadOnlyList<cShopData> GetShopData() => m_ShopDataTable.table;
    public IEnumerable<cShopData> GetTabShopData(int tabId) =>
        m_ShopDataTable.table.Where(row => row.tab_category == tabId);

    /// <summary>The goods of a tab that are on sale now.</summary>
    public IEnumerable<cShopData> GetTabTermShopData(int tabId) =>
        GetTabShopData(tabId).Where(static row => row.IsInTerm);

    /// <summary>
    /// The goods that cost a certain thing: "wallet.sel_ticket.ssr" finds everything that costs such a ticket.
    /// </summary>
    public IEnumerable<cShopData> WherePriceRid(string rid) =>
        rid.Split('.') is [_, var category, var name, ..]
            ? m_ShopDataTable.table.Where(row => row.price_category == category && row.price_name == name) : [];

    public cShopTab? GetShopTabData(int tabId) => m_shopTabTable.GetData(tabId);
    public IEnumerable<cShopTab> GetTypeShopTabData(eShopWindowType windowType) =>
        m_shopTabTable.table.Where(tab => tab.window_type == (int)windowType);
}
