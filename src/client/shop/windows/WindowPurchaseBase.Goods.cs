namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    [Template] ScrollView m_itemListScroll = null!;

    /// <summary>Goods on their shelf, to copy from.</summary>
    [Template] cShopListItemBase m_shopListItem = null!;

    /// <summary>The same for costumes and awakenings, where a window shows them differently.</summary>
    [Template] cShopListItemBase? m_shopListItemPanel = null;
    [Template] SceneObject? m_itemNoneRoot = null;

    /// <summary>Says that units can be awakened only so far, where some are for sale.</summary>
    [Template] TextLabel? m_UnitAwakingLimitText = null;

    readonly OrderedDictionary<int, cShopListItemBase> m_shopListItems = [];

    /// <summary>Shows what is on sale. What is sold out stands at the end, or goes if its row says so.</summary>
    void SetupShopItemList(int tabId)
    {
        foreach (var row in m_shopListItems.Values) row.Object.Destroy();
        m_shopListItems.Clear();
        m_shopListItem.Object.IsActive = false;
        if (m_shopListItemPanel != null) m_shopListItemPanel.Object.IsActive = false;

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
        if (m_UnitAwakingLimitText != null) m_UnitAwakingLimitText.Object.IsActive = Array.Exists(items, IsUnit);
        if (m_itemNoneRoot != null) m_itemNoneRoot.IsActive = items.Length == 0;
        m_itemListScroll.VerticalPosition = 1f;
    }

    /// <summary>Offers count down while the player looks at them.</summary>
    void FollowTime() => Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ =>
    {
        foreach (var row in m_shopListItems.Values) row.UpdateTime();
    }).AddTo(this);

    /// <summary>Goods that the server puts on sale for this player are there only while it says so.</summary>
    static IEnumerable<cShopData> RemoveExpiredSale(IEnumerable<cShopData> items) =>
        items.Where(static item => !item.IsSalesPeriodData
            || UserData.Instance.ShopState.IsInPeriod(item.id, whenNotExitst: false));

    /// <summary>Fills every row anew: what one has cost changes what the others can be had for.</summary>
    void SetupShopItemListContent()
    {
        foreach (var (id, row) in m_shopListItems) row.Setup(cShopData.Category.Stone, id);
    }

    cShopListItemBase GetUsePrefab(cShopData item) =>
        item.IsAwakePoint || item.IsUnitSkin ? m_shopListItemPanel ?? m_shopListItem : m_shopListItem;

    static bool IsUnit(cShopData item) => item.iconWalletCategory == cWalletManager.WalletCategory_Unit
        && GameDataFactory.Instance.CreatePlayerData(cDataUtl.ToInt(item.iconWalletName)) != null;
}
