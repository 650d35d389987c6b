/*
 * Setup stores the offer, picks the lines that fit its currency and shows the first result through
 * ShowCost. ShowCost can then be called again whenever the count changes; it works from the stored
 * offer, so Setup has to come first. For stones, the cost is also split between the free and the
 * paid line.
 */
namespace kvo.client.flow;

/// <summary>The price of something, and what the player has left afterwards.</summary>
public sealed class ShopPriceItemDetail : Component
{
    /// <summary>Shown for all currencies but stones, for which each kind has its own line.</summary>
    [Template] SceneObject m_possesseion = null!;
    [Template] CostViewDiv m_freeCoin = null!;
    [Template] CostViewDiv m_paidCoin = null!;
    [Template] ImageView? m_priceItemIcon = null;
    [Template] TextLabel m_priceItemValueText = null!;
    [Template] TextLabel m_priceItemNameText = null!;
    [Template] TextLabel m_beforePriceItemValueText = null!;
    [Template] TextLabel m_afterPriceItemValueText = null!;
    [Template] TextLabel m_coinText = null!;

    cShopData m_goods = new();

    /// <summary>
    /// Looked up again at each use, and 0 when the offer has no price item.
    /// </summary>
    long Owned => m_goods.GetPriceItem()?.GetPossNum() ?? 0;

    public void Setup(cShopData shopData, bool canPurchase)
    {
        m_goods = shopData;
        bool isStone = shopData.IsAnyStonePrice;
        m_possesseion.IsActive = !isStone;
        // A price in paid stones only hides the free line; other stone prices show both.
        m_freeCoin.Object.IsActive = isStone && !shopData.IsPriceStonePaid;
        m_paidCoin.Object.IsActive = isStone;
        m_coinText.Object.IsActive = isStone;
        m_coinText.Text = cMessageExpand.GetText(shopData.IsPriceStonePaid
            ? eMessage.SHOP_EXCHANGE_PAID_COIN_TEXT : eMessage.SHOP_EXCHANGE_FREE_COIN_TEXT);

        var price = shopData.GetPriceItem();
        cImageUtl.LoadStockOfImageSprite(m_priceItemIcon, price?.IconPath);
        m_priceItemValueText.Text = shopData.price > 0
            ? ShopText.Commas(shopData.price) : cMessageExpand.GetText(eMessage.SHOP_FREE);
        m_priceItemNameText.Text = price?.GetIconName() ?? "";
        m_beforePriceItemValueText.Text = ShopText.Commas(Owned);
        // Count 0 leaves the balance unchanged: with 300 owned and a price of 500, the line shows
        // 300, not -200.
        ShowCost(canPurchase ? 1 : 0);
    }

    /// <param name="count">How many the player wants to buy.</param>
    public void ShowCost(int count)
    {
        // The cast makes the product a long: 3 times 1,000,000,000 would exceed the int range.
        long cost = (long)count * m_goods.price;
        m_afterPriceItemValueText.Text = ShopText.Commas(Owned - cost);
        if (m_goods.IsAnyStonePrice) ShowStones(cost);
    }

    void ShowStones(long cost)
    {
        const string category = cWalletManager.WalletCategory_Point;
        // A price in free stones leaves the paid ones as they are.
        long bought = cWalletManager.Instance.GetValue(category, cWalletManager.WalletName_StonePaid);
        // Must run before the loop, which overwrites this line when the split contains paid
        // stones.
        m_paidCoin.SetCost(bought, bought);
        foreach (var (name, held, left) in cWalletManager.Instance.SplitPrice(category, m_goods.price_name, cost))
            (name == cWalletManager.WalletName_StonePaid ? m_paidCoin : m_freeCoin).SetCost(held, left);
    }
}
