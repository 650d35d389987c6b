namespace kvo.client.flow;

/// <summary>A way to restore stamina. It is disabled if it would give more than the player can have.</summary>
public sealed class cShopListItemStamina : Component
{
    [Template] cIconBase m_icon = null!;
    [Template] TextLabel m_itemNum = null!;
    [Template] TextLabel m_itemName = null!;
    [Template] TextLabel m_itemDescription = null!;
    [Template] Button m_purchaseButton = null!;
    [Template] SceneObject m_daysLeftRoot = null!;
    [Template] TextLabel m_daysLeftText = null!;

    cIconKeysDataWallet m_iconData = null!;
    Action<cIconKeysDataWallet, int>? m_onUseButton;
    int m_staminaPrice;

    /// <summary>How many items are needed for one purchase.</summary>
    public static int PriceOf(cIconKeysDataWallet wallet) =>
        wallet.WalletData.IsStone ? ExtraDefine.GetDefineData(ExtraDefine.Int.Game_PlayerProp_StaminaPrice) : 1;

    /// <param name="onUseButton">Called with the item to use, and its price.</param>
    public void Setup(cIconKeysDataWallet iconData, Action<cIconKeysDataWallet, int> onUseButton, int orderInLayer)
    {
        (m_iconData, m_onUseButton, m_staminaPrice) = (iconData, onUseButton, PriceOf(iconData));
        m_icon.Setup(iconData);
        m_icon.OnIconSelectAction = m_icon.OnIconLongSelectAction = icon => icon.OpenSimpleDetailPage(orderInLayer);
        m_itemName.Text = iconData.IconName;
        m_itemDescription.Text =
            cMessageExpand.GetText(eMessage.EXCHANGE_EFF_STAMINA_TEXT, iconData.GetPositionEffText());
        var end = iconData.WalletData.Expire;
        m_daysLeftRoot.IsActive = end != null && !cDataUtl.IsExpireDate(end.Value);
        m_daysLeftText.Text = end?.ToString(D.DATE_FORMAT_YMD) ?? "";
        UpdateButtonState();
    }

    public void OnPurchaseButton() => m_onUseButton?.Invoke(m_iconData, m_staminaPrice);

    protected override void OnFirstFrame()
    {
        cWalletManager.Instance.SubScribe(_ => UpdateButtonState(), this);
        UserData.Instance.SubScribe(_ => UpdateButtonState(), this, UserData.Param.Stamina);
    }

    // Stones can be chosen even if there aren't enough of them, so that a message can say so.
    void UpdateButtonState()
    {
        long owned = m_iconData.GetPossNum();
        m_purchaseButton.AllowUnless(!UserData.Instance.CanStaminaReceive(m_iconData.EfficacyValue)
            ? cMessageExpand.GetText(eMessage.STAMINA_FULL)
            : m_iconData.WalletData.IsStone || owned >= m_staminaPrice ? null
            : cMessageExpand.GetText(eMessage.GACHA_SHORTAGE, m_iconData.GetIconName()));
        cTextUtl.SetText(m_itemNum, owned);
    }
}
