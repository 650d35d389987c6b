namespace kvo.client.shop;

/// <summary>A blessing for sale. It can't be bought again while it is in effect.</summary>
public sealed class cShopListItemPrayer : cShopListItemBase
{
    public override void Setup(cShopData.Category category, int key)
    {
        base.Setup(category, key);
        bool isWorking = ShopData.shopItems.Rewards.FirstOrDefault() is { } prayer
            && cPrayManager.Instance.GetRemainTime(prayer.Name) >= TimeSpan.Zero;
        m_purchaseButton.Object.IsActive = !isWorking;
        if (isWorking && m_disabledObject != null) m_disabledObject.IsActive = true;
    }
}
