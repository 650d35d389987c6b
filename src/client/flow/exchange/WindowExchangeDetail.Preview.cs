namespace kvo.client.flow;

public partial class WindowExchangeDetail
{
    [Template] Slider m_slider = null!;
    [Template] TextLabel m_exChangeValueText = null!;
    [Template] TextLabel m_exChangeMaxValueText = null!;
    [Template] protected SceneObject m_exchangeNumAreaRect = null!;
    [Template] ShopPriceItemDetail m_price = null!;
    [Template] SceneObject m_staminaImage = null!;
    [Template] TextLabel m_staminaBeforeText = null!;
    [Template] TextLabel m_StaminaAfterText = null!;
    [Template] SceneObject m_playerRankImage = null!;
    [Template] TextLabel m_playerRankBeforeText = null!;
    [Template] TextLabel m_playerRankAfterText = null!;
    [Template] ToastFastObject m_fastToast = null!;

    /// <summary>For each reward, how many purchases the player has room for.</summary>
    Dictionary<cReward, long> m_priceMaxValueLimit = [];

    long FirstCount => m_shopData.shopItems.Rewards.FirstOrDefault()?.Count ?? 0;

    public override void Setup(int shopId)
    {
        m_fastToast.Init();
        base.Setup(shopId);
        m_exchange.IsActive = !m_shopData.IsAnyStonePrice || m_shopData.CanPurchase;
        m_staminaImage.IsActive = m_shopData.IsStamina;
        m_playerRankImage.IsActive = m_shopData.IsPlayerExp;
        // There is room for three lines, and what the player gains is more important than the shop's stock.
        if (m_shopData.IsStamina || m_shopData.IsPlayerExp) m_stockRoot.IsActive = false;
        SetupRemainingPurchaseMaxNum();
        SetupPriceCount(Count);
        m_exchangeNumAreaRect.IsActive = m_shopData.BuyRemainingNumber > 1;
    }

    public void OnSliderChangeValue() => SetupPriceCount(Count);

    /// <param name="value">Added to the chosen number, within the limits of the slider.</param>
    public void ForceSliderAdd(int value) => m_slider.Value += value;

    protected override void SetupPriceItem(cShopData row)
    {
        base.SetupPriceItem(row);
        m_price.Setup(row, row.CanPurchase);
        m_exChangeMaxValueText.Text = ShopText.Commas(MostAtOnce);
        m_slider.Min = Math.Min(MostAtOnce, 1);
        m_slider.Max = MostAtOnce;
    }

    /// <summary>
    /// Rewards that are sent to the present box have no limit, because they wait there until there is room.
    /// </summary>
    protected virtual void SetupRemainingPurchaseMaxNum() =>
        m_priceMaxValueLimit = m_shopData.present_box ? [] : m_shopData.GetPriceRewardMaxValueLimit();

    protected virtual void SetupPriceCount(int purchaseNum)
    {
        if (ActionPriceLimit(purchaseNum)) return;

        m_exChangeValueText.Text = ShopText.Commas(purchaseNum);
        m_afterStockValueText.Text = ShopText.Commas(m_shopData.BuyRemainingNumber - purchaseNum);
        m_price.ShowCost(purchaseNum);

        var user = UserData.Instance;
        long brought = purchaseNum * FirstCount;
        cTextUtl.SetText(m_staminaBeforeText, user.Stamina);
        cTextUtl.SetText(m_StaminaAfterText, user.Stamina + brought);
        cTextUtl.SetText(m_playerRankBeforeText, user.Level);
        if (m_shopData.IsPlayerExp)
            cTextUtl.SetText(m_playerRankAfterText, user.GetUserLevelByExp(user.Exp + brought));
    }

    /// <summary>
    /// Reduces the number to what the player has room for, and tells why. True if that was necessary.
    /// </summary>
    protected virtual bool ActionPriceLimit(int purchaseNum)
    {
        foreach (var (reward, most) in m_priceMaxValueLimit)
        {
            if (most >= purchaseNum || cWalletManager.Instance.CreateIconData(reward.Category, reward.Name)
                is not { } icon || icon is cIconKeysDataUnit)
                continue;

            PlayItemMaxToast(icon.GetIconName(), icon.GetMaxPossNum());
            m_slider.Min = Math.Min(most, 1);
            m_slider.Value = most;
            return true;
        }
        return false;
    }

    void PlayItemMaxToast(string itemName, long itemMaxValue)
    {
        // While plus is held, the message would begin again with each step, and never fade in.
        if (!m_fastToast.Object.IsActive)
            m_fastToast.PlayToast(
                cMessageExpand.GetText(eMessage.CAVEAT_POSSESSION_MAX_TEXT, itemName, itemMaxValue, ""));
    }
}
