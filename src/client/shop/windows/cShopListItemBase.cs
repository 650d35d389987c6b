namespace kvo.client.shop;

/// <summary>
/// An offer in the shop: its content, its price, how many are left and for how long.
/// <para><c>.Purchase.cs</c> decides whether the player can buy it.</para>
/// </summary>
public partial class cShopListItemBase : Component
{
    const string BadgePath = "ImgData/Shop_Badge/{0}.png";

    [Template] cIconBase m_icon = null!;
    [Template] TextLabel? m_itemNum = null;
    [Template] SceneObject? m_itemNumBg = null;
    [Template] TextLabel? m_itemName = null;
    [Template] TextLabel m_itemDescription = null!;
    [Template] TextLabel m_itemCost = null!;
    [Template] SceneObject? m_itemStockDrawRoot = null;
    [Template] TextLabel? m_itemBuyLimitNumber = null;
    [Template] TextLabel? m_remainingNumber = null;

    /// <summary>Holds a word for each cycle after which goods can be bought again.</summary>
    [Template] SceneObject? m_cycle = null;
    [Template] ImageView? m_badgeImage = null;

    /// <summary>The background of the mark's text.</summary>
    [Template] SceneObject? m_badgeRoot = null;
    [Template] SceneObject? m_daysLeftRoot = null;
    [Template] TextLabel? m_daysLeftText = null;
    [Template] SceneObject? m_soldOutImage = null;
    [Template] TextLabel? m_priceItemName = null;

    /// <summary>The price, and the text in its place when there is none.</summary>
    [Template] SceneObject? m_priceRoot = null;
    [Template] SceneObject? m_freeRoot = null;

    cShopData.Category m_Category;
    int m_ShopKey;
    string m_badgePath = "";
    long m_shownRemaining;

    public cShopData.Category Category => m_Category;
    public cShopData ShopData => ShopDataBase.Instance.GetData(m_ShopKey)
        ?? throw new InvalidOperationException($"There are no goods {m_ShopKey}.");

    public virtual void Setup(cShopData.Category category, int key)
    {
        (m_Category, m_ShopKey) = (category, key);
        var row = ShopData;
        SetupIcon(row.iconWalletCategory, row.iconWalletName);
        m_itemName?.Text = row.name;
        m_itemDescription.Text = row.text;
        m_itemNumBg?.IsActive = row.IsShowItemCount;
        m_itemNum?.Text = ShopText.Times(row.shopItems.Rewards.FirstOrDefault()?.Count ?? 0);
        string price = ShopText.Commas(row.price);
        m_itemCost.Text = (row.GetPriceItem()?.GetPossNum() ?? 0) < row.price ? cTextUtl.Lacking(price) : price;
        m_priceItemName?.Text = row.GetPriceItem()?.GetIconName() ?? "";
        m_priceRoot?.IsActive = row.price > 0;
        m_freeRoot?.IsActive = row.price < 1;
        SetupBadge(row.badge_path);
        m_itemStockDrawRoot?.IsActive = row.IsBuyLimitItem;
        m_itemBuyLimitNumber?.Text = ShopText.Commas(row.buylimit);
        m_shownRemaining = row.BuyRemainingNumber;
        m_remainingNumber?.Text = ShopText.Commas(Math.Max(0, m_shownRemaining));
        foreach (var word in m_cycle?.Children ?? []) word.IsActive = word.Name == row.LimitResetTrigger;
        SetupBuyButton(row);
        SetupDaysLeft(row);
    }

    /// <summary>
    /// Updates the remaining time. When the offer has ended, it can't be bought any more. What is limited for each day
    /// or week can be bought again when the next one begins.
    /// </summary>
    public void UpdateTime()
    {
        var row = ShopData;
        if (row.BuyRemainingNumber > m_shownRemaining) Setup(m_Category, m_ShopKey);
        if (row.EndAt == null) return;

        SetupDaysLeft(row);
        if (!row.IsInTerm) m_purchaseButton.AllowUnless(eMessage.SHOP_OVER);
    }

    /// <summary>Shows the icon. Units are shown without a level, because a new one has none yet.</summary>
    void SetupIcon(string category, string name)
    {
        if (cWalletManager.Instance.CreateIconData(category, name) is not { } record) return;

        if (record is cIconKeysDataUnit unit)
            record = new cIconKeysDataUnit(eIconType.UnitList, unit.UnitData, unit.Id);
        m_icon.Setup(record);
        if (record is not cIconKeysDataUnit { IsBomUnitIcon: true } && m_icon.GetIcon() is UnitIcon icon)
            icon.ActiveFooterStatus(eUnitIconFaceType.Level, false);
        m_icon.OnIconSelectAction = m_icon.OnIconLongSelectAction = OnIconSelect;
    }

    static void OnIconSelect(cIconKeysData icon)
    {
        if (icon is not cIconKeysDataUnit { UnitData: PlayerData player } unit) icon.OpenSimpleDetailPage(DetailOrder);
        else if (unit.IsBomUnitIcon) HomeWindowPageBomDetail.Open(player, ignoreIfExists: true);
        else HomeWindowPageUnitDetailRework.Open(player, ignoreIfExists: true);
    }

    void SetupBadge(string path)
    {
        if (path == m_badgePath) return;

        m_badgePath = path;
        m_badgeRoot?.IsActive = path.Length > 0;
        cImageUtl.LoadStockOfImageSprite(m_badgeImage, path.Length > 0 ? string.Format(BadgePath, path) : "",
            nativeSize: true);
    }

    /// <summary>Shows the remaining days. Offers without an end have none.</summary>
    void SetupDaysLeft(cShopData row)
    {
        bool hasEnd = row.EndAt != null;
        var left = hasEnd ? ClientTime.CalcTimeSpanFromNow(row.EndAt) : TimeSpan.Zero;
        // An offer that returns every year has its next end already, so the remaining time doesn't tell.
        bool isOver = !row.IsInTerm;
        m_soldOutImage?.IsActive = hasEnd && isOver;
        m_daysLeftRoot?.IsActive = hasEnd && !isOver;
        m_daysLeftText?.Text = ExtraDefine.GetTimeLeftText(left);
    }
}
