namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    const int ChoiceOrder = CanvasOrder.UnitDetailTop + CanvasOrder.WindowStep;

    bool IsExchangeWindowType =>
        m_shopType is eShopWindowType.ExchangePage or eShopWindowType.GachaPointPage;

    /// <summary>Opens the window in which the player decides about the goods. Each kind has its own.</summary>
    void Purchase(cShopData item)
    {
        if (item.IsUnitSkin)
            ShopExchangeSkinShopWindow.Open(item.UnitSkinUnitCardId, item.UnitSkinSkinId, IsExchangeWindowType,
                item.CanPurchase, item, CanvasOrder.Questions, OnComplete);
        else if (item.IsAwakePoint) OpenUnitSelectWindow(item, OnComplete);
        else OpenPurchaseDetailWindow(item, OnComplete);

        void OnComplete(int count) => AfterExchange(item, count);
    }

    void OpenPurchaseDetailWindow(cShopData item, Action<int> onComplete) =>
        WindowExchangeDetail.Open(m_parentType, Order, item.id, detail =>
        {
            detail.OnCompleteExchangeEvent = onComplete;
            if (NeedsExSkillKeyUnitCheck(item))
                detail.ConfirmExchange = exchange =>
                {
                    detail.Close();
                    WindowMessagePopupManager.OpenExSkillKeyUnitCheckPopup(CanvasOrder.AboveQuestions, exchange);
                };
        });

    /// <summary>
    /// Lets the player choose the unit that gets an awakening point. It must have the rarity and the job of the goods.
    /// </summary>
    void OpenUnitSelectWindow(cShopData item, Action<int> onComplete)
    {
        cIconKeysDataUnit[] units =
        [
            .. cIconKeysDataUnit.OwnUnits.Where(unit =>
                !EventDataBase.Instance.IsEventGrowthTargetUnit(unit.UnitData.Id)
                && GameDataFactory.Instance.GetUnitAwakeItem((PlayerData)unit.UnitData)?.shop_id == item.id),
        ];
        foreach (var unit in units) unit.Selectable = !((PlayerData)unit.UnitData).IsMaxAwakePoint;
        if (!Array.Exists(units, static unit => unit.Selectable))
        {
            cToastTypeExpand.MakeToast(eToastType.Fast, cMessageExpand.GetText(
                units.Length == 0 ? eMessage.SHOP_NO_UNIT : eMessage.UNIT_MAX_AWAKE_POINT));
            return;
        }
        cMenuUnitSelect.Open(units, WindowPageController.ParentType.TopPopup, ChoiceOrder, menu =>
        {
            menu.SetTitleText(cMessageExpand.GetText(eMessage.SHOP_CHOOSE_UNIT));
            menu.OnIconDropoffFunc = static record => !record.Selectable;
            menu.OnIconSelectAction = unit =>
            {
                menu.Close();
                WindowExchangeAwakePointDetail.Open(m_parentType, Order, item.id, unit.Id,
                    detail => detail.OnCompleteExchangeEvent = onComplete);
            };
        });
    }

    /// <summary>
    /// Updates the list after a purchase. Sold-out goods stay where they are until the tab is chosen again.
    /// </summary>
    void AfterExchange(cShopData item, int count)
    {
        if (!IsAlive) return;

        SoundManager.Instance.PlaySe((int)ExtraDefine.Se.SeShop);
        if (CurrentTab is { } tab) SetupCostItemCount(tab);
        SetupShopItemListContent();
        StartRoutine(ShowPurchaseResult(item, count));
    }

    /// <summary>
    /// Whether the goods are a skill key for a unit that the player doesn't have yet. The key can't be used before
    /// that.
    /// </summary>
    static bool NeedsExSkillKeyUnitCheck(cShopData item) => item.shopItems.Rewards.Any(
        static reward => cWalletManager.IsExSkillKeyItem(reward.Category, reward.Name)
            && !UserData.Instance.ExSkill.HasUnitOfExSkillKeyItem(reward.Name));
}
