namespace kvo.client.shop;

public partial class cShopListItemBase
{
    const int DetailOrder = CanvasOrder.TopPopup;

    [Template] protected Button m_purchaseButton = null!;

    /// <summary>Covers goods that can't be bought any more.</summary>
    [Template] protected SceneObject? m_disabledObject = null;

    /// <summary>The text on that cover: sold out, or owned already.</summary>
    [Template] SceneObject? m_soldOutWord = null;
    [Template] SceneObject? m_heldWord = null;

    /// <summary>Shown when the player has the unit, or has awakened it fully.</summary>
    [Template] SceneObject? m_ownedRoot = null;
    [Template] SceneObject? m_fullyAwakeRoot = null;

    Action<cShopData>? m_PurchaseAction;

    bool HasUnavailableExSkillKeyItemInRewards => ShopData.shopItems.Rewards.Any(
        static reward => cWalletManager.IsExSkillKeyItem(reward.Category, reward.Name)
            && !UserData.Instance.ExSkill.IsAvailableExSkillKeyItem(reward.Name));

    bool m_isHasSkin => ShopData is { IsUnitSkin: true } row
        && UserData.Instance.HasSkin(row.UnitSkinUnitCardId, row.UnitSkinSkinId);

    public void SetPurchaseAction(Action<cShopData> purchaseAction) => m_PurchaseAction = purchaseAction;

    public void OnPurchaseButton()
    {
        if (FindFullReward() is { } full)
            WindowMessagePopupManager.BaseOkWindow(CanvasOrder.Questions, cMessageExpand.GetMessage(
                eMessage.CAVEAT_POSSESSION_MAX_TEXT, full.GetIconName(), full.GetMaxPossNum(), ""),
                cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK), decideAction: null);
        else if (m_isHasSkin || HasUnavailableExSkillKeyItemInRewards)
            cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(eMessage.EXCHANGE_HAS_ITEM));
        else m_PurchaseAction?.Invoke(ShopData);
    }

    void SetupBuyButton(cShopData row)
    {
        bool isHeld = m_isHasSkin || HasUnavailableExSkillKeyItemInRewards;
        m_disabledObject?.IsActive = row.IsOutOfStock || isHeld;
        m_soldOutWord?.IsActive = row.IsOutOfStock;
        m_heldWord?.IsActive = !row.IsOutOfStock;
        var (isOwned, isFullyAwake) = FindUnit(row);
        m_ownedRoot?.IsActive = isOwned && !isFullyAwake;
        m_fullyAwakeRoot?.IsActive = isFullyAwake;
        m_purchaseButton.AllowUnless(
            isFullyAwake ? cMessageExpand.GetText(eMessage.UNIT_MAX_AWAKE_POINT)
            : row.IsUnitSkin && !row.IsOutOfStock ? null : row.Refusal);
    }

    /// <summary>Whether the player has the unit that is for sale. Support units have no awakenings.</summary>
    static (bool IsOwned, bool IsFullyAwake) FindUnit(cShopData row)
    {
        int card = cDataUtl.ToInt(row.iconWalletName);
        return row.iconWalletCategory switch
        {
            cWalletManager.WalletCategory_Unit => UserData.Instance.GetPossUnitFromCardId(card) is { } unit
                ? (true, unit.IsMaxAwakePoint) : default,
            cWalletManager.WalletCategory_Bom => (UserData.Instance.GetPossBomFromCardId(card) != null, false),
            _ => default,
        };
    }

    /// <summary>
    /// Finds a reward for which the player has no room. Goods that are sent to the present box always have room, and
    /// so do units.
    /// </summary>
    cIconKeysData? FindFullReward()
    {
        if (ShopData.present_box || ShopData.IsAwakePoint) return null;

        return ShopData.GetPriceRewardMaxValueLimit()
            .Where(static entry => entry.Value == 0
                && entry.Key.Category is not (cWalletManager.WalletCategory_Unit or cWalletManager.WalletCategory_Bom))
            .Select(static entry => cWalletManager.Instance.CreateIconData(entry.Key.Category, entry.Key.Name))
            .FirstOrDefault();
    }
}
