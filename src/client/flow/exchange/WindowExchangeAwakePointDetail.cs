namespace kvo.client.flow;

/// <summary>
/// Exchanges a fruit for one awakening point of a unit. The server accepts only one at a time, so no number can be
/// chosen.
/// </summary>
public sealed class WindowExchangeAwakePointDetail : WindowExchangeDetail
{
    const string TemplatePath = "UI/Shop/Shop_ExchangeAwakePointDetails.prefab";

    [Template] TextLabel m_awakePointBeforeText = null!;
    [Template] TextLabel m_awakePointAfterText = null!;
    UnitBasisData m_targetUnit = null!;

    protected override long MostAtOnce => Math.Min(1, base.MostAtOnce);

    /// <param name="targetUnitId">The number of the player's unit that gets the point.</param>
    public static void Open(WindowPageController.ParentType parentType, int sortingOrder, int shopId, int targetUnitId,
        Action<WindowExchangeAwakePointDetail>? callback) =>
        Create(TemplatePath, parentType, sortingOrder, shopId, callback,
            window => window.m_targetUnit = UserData.Instance.GetPossUnitFromInvId(targetUnitId)
                ?? throw new ArgumentException($"The player has no unit {targetUnitId}."));

    public override void Setup(int shopId)
    {
        base.Setup(shopId);
        m_exchangeNumAreaRect.IsActive = false;
    }

    protected override void SetupItemData(cShopData row)
    {
        if (GameDataFactory.Instance.CreatePlayerData(m_targetUnit, isRental: false) is { } unit)
            ShowItem(new cIconKeysDataUnit(eIconType.PictureUnit, unit, m_targetUnit.InvId), unit.Name, row.text,
                m_targetUnit.MaxAwakingCost);
    }

    protected override void SetupPriceCount(int purchaseNum)
    {
        base.SetupPriceCount(purchaseNum);
        cTextUtl.SetText(m_awakePointBeforeText, m_targetUnit.MaxAwakingCost);
        cTextUtl.SetText(m_awakePointAfterText, m_targetUnit.MaxAwakingCost + purchaseNum);
    }

    protected override void ActionPurchaseShopItem()
    {
        // The unit's festival may have begun while this window was open.
        if (EventDataBase.Instance.WhyNoFruit(m_targetUnit.CharaId) is { } reason)
            cToastTypeExpand.SayFailure(cMessageExpand.GetText(reason));
        else
            ServerAccessManager.Instance.ExchangeAwakePoint(m_shopData.id, m_targetUnit.InvId, _ => Finish(1),
                onError: null);
    }
}
