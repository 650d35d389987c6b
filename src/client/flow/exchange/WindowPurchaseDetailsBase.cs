namespace kvo.client.flow;

/// <summary>
/// Base of the windows in which the player decides about goods: a description, the number owned, and the number left.
/// </summary>
public abstract class WindowPurchaseDetailsBase : WindowCreatePage
{
    [Template] protected CanvasOrderController m_canvasController = null!;
    [Template] cIconBase m_icon = null!;

    /// <summary>How many things one purchase brings.</summary>
    [Template] TextLabel? m_itemNum = null;
    [Template] SceneObject? m_itemNumBg = null;
    [Template] TextLabel m_itemName = null!;
    [Template] TextLabel m_itemDescription = null!;

    /// <summary>Shows how many the player has. Hidden for goods that take effect at once.</summary>
    [Template] SceneObject m_itemPoss = null!;
    [Template] TextLabel m_itemPossName = null!;
    [Template] protected SceneObject m_stockRoot = null!;
    [Template] TextLabel m_beforeStockValueText = null!;
    [Template] protected TextLabel m_afterStockValueText = null!;
    [Template] TextLabel? m_buyLimitValueText = null;

    protected cShopData m_shopData = new();

    /// <summary>The most that the player can buy at once: the money must suffice, and the shop must allow it.</summary>
    protected virtual long MostAtOnce =>
        Math.Max(0, m_shopData.CanPurchaseNum(m_shopData.GetPriceItem()?.GetPossNum() ?? 0, m_shopData.price));

    public virtual void Setup(int shopId)
    {
        m_shopData = ShopDataBase.Instance.GetData(shopId)
            ?? throw new ArgumentException($"There are no goods {shopId}.");
        SetupItemData(m_shopData);
        SetupPriceItem(m_shopData);
    }

    protected virtual void SetupItemData(cShopData row)
    {
        var reward = row.shopItems.Rewards.FirstOrDefault();
        var owned = reward == null ? null : cWalletManager.Instance.CreateIconData(reward.Category, reward.Name);
        ShowItem(cWalletManager.Instance.CreateIconData(row.iconWalletCategory, row.iconWalletName), row.name,
            row.text, owned?.GetPossNum() ?? 0);
        m_itemNumBg?.IsActive = row.IsShowItemCount;
        m_itemNum?.Text = ShopText.Times(reward?.Count ?? 0);
        m_itemPoss.IsActive = !row.IsInstant;
    }

    protected void ShowItem(cIconKeysData? icon, string name, string text, long owned)
    {
        if (icon != null) m_icon.Setup(icon);
        m_itemName.Text = name;
        m_itemDescription.Text = text;
        m_itemPossName.Text = ShopText.Commas(owned);
    }

    protected virtual void SetupPriceItem(cShopData row)
    {
        m_stockRoot.IsActive = row.IsBuyLimitItem;
        m_beforeStockValueText.Text = ShopText.Commas(row.BuyRemainingNumber);
        m_afterStockValueText.Text = ShopText.Commas(row.BuyRemainingNumber - Math.Min(MostAtOnce, 1));
        m_buyLimitValueText?.Text = ShopText.Commas(row.buylimit);
    }
}
