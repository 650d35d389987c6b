namespace kvo.client.flow;

/// <summary>The price of something, and what the player has left afterwards.</summary>
public sealed class ShopPriceItemDetail : Component
{
    /// <summary>Shown for all currencies but stones, for which each kind has its own line.</summary>
    [Template] SceneObject m_possesseion = null!;
    [Template] CostViewDiv m_freeCoin = null!;
    [Template] CostViewDiv m_paidCoin = null!;
    [Template] ImageView m_priceItemIcon = null!;
    [Template] TextLabel m_priceItemValueText = null!;
    [Template] TextLabel m_priceItemNameText = null!;
    [Template] TextLabel m_beforePriceItemValueText = null!;
    [Template] TextLabel m_afterPriceItemValueText = null!;
    [Template] TextLabel m_coinText = null!;

    public void Setup(cShopData shopData, bool canPurchase)
    {
        bool isStone = shopData.IsAnyStonePrice;
        long cost = canPurchase ? shopData.price : 0;
        m_possesseion.IsActive = !isStone;
        m_freeCoin.Object.IsActive = isStone && !shopData.IsPriceStonePaid;
        m_paidCoin.Object.IsActive = isStone;
        m_coinText.Object.IsActive = isStone;
        m_coinText.Text = cMessageExpand.GetText(shopData.IsPriceStonePaid
            ? eMessage.SHOP_EXCHANGE_PAID_COIN_TEXT : eMessage.SHOP_EXCHANGE_FREE_COIN_TEXT);
        StonePrice.Show(shopData.price_name, cost, m_freeCoin, m_paidCoin);

        var price = shopData.GetPriceItem();
        long owned = price?.GetPossNum() ?? 0;
        cImageUtl.LoadStockOfImageSprite(m_priceItemIcon, price?.IconPath);
        m_priceItemValueText.Text = ShopText.Commas(shopData.price);
        m_priceItemNameText.Text = price?.GetIconName() ?? "";
        m_beforePriceItemValueText.Text = ShopText.Commas(owned);
        m_afterPriceItemValueText.Text = ShopText.Commas(owned - cost);
    }
}
