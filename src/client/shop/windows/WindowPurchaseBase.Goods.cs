namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    [Template] ScrollView m_itemListScroll = null!;

    /// <summary>Copied for each offer in the list.</summary>
    [Template] cShopListItemBase m_shopListItem = null!;

    /// <summary>Copied for costumes and awakenings instead, in windows that show these differently.</summary>
    [Template] cShopListItemBase? m_shopListItemPanel = null;
    [Template] SceneObject? m_itemNoneRoot = null;

    /// <summary>Explains the limit of awakenings, in tabs that sell them.</summary>
    [Template] TextLabel? m_UnitAwakingLimitText = null;

    readonly OrderedDictionary<int, cShopListItemBase> m_shopListItems = [];

    /// <summary>
    /// Shows the goods of a tab. Sold-out goods are moved to the end, or hidden if their row says so.
    /// </summary>
    void SetupShopItemList(int tabId)
    {
        foreach (var row in m_shopListItems.Values) row.Object.Destroy();
        m_shopListItems.Clear();
        m_shopListItem.Object.IsActive = false;
        m_shopListItemPanel?.Object.IsActive = false;

        cShopData[] items = [.. RemoveExpiredSale(ShopDataBase.Instance.GetTabTermShopData(tabId)
            .Where(static item => !(item.sold_out_hide && item.IsOutOfStock))
            .OrderBy(static item => item.IsOutOfStock).ThenByDescending(static item => item.sort_priority))];
        foreach (var item in items)
        {
            var row = GetUsePrefab(item).Object.Copy(m_itemListScroll.Content.Object).Get<cShopListItemBase>()!;
            row.Object.Name = $"Goods{item.id}";
            row.Object.IsActive = true;
            row.SetPurchaseAction(Purchase);
            m_shopListItems[item.id] = row;
        }
        SetupShopItemListContent();
        m_UnitAwakingLimitText?.Object.IsActive = Array.Exists(items, IsUnit);
        m_itemNoneRoot?.IsActive = items.Length == 0;
        m_itemListScroll.VerticalPosition = 1f;
    }

    /// <summary>Updates the remaining times while the player looks at the goods.</summary>
    void FollowTime() => Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ =>
    {
        foreach (var row in m_shopListItems.Values) row.UpdateTime();
    }).AddTo(this);

    /// <summary>Removes special offers of this player that have ended.</summary>
    static IEnumerable<cShopData> RemoveExpiredSale(IEnumerable<cShopData> items) =>
        items.Where(static item => !item.IsSalesPeriodData
            || UserData.Instance.ShopState.IsInPeriod(item.id, whenNotExitst: false));

    /// <summary>Updates every row, because each purchase changes what the player can afford.</summary>
    void SetupShopItemListContent()
    {
        foreach (var (id, row) in m_shopListItems) row.Setup(cShopData.Category.Stone, id);
    }

    cShopListItemBase GetUsePrefab(cShopData item) =>
        item.IsAwakePoint || item.IsUnitSkin ? m_shopListItemPanel ?? m_shopListItem : m_shopListItem;

    static bool IsUnit(cShopData item) => item.iconWalletCategory == cWalletManager.WalletCategory_Unit
        && GameDataFactory.Instance.CreatePlayerData(cDataUtl.ToInt(item.iconWalletName)) != null;
}
