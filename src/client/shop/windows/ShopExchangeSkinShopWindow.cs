namespace kvo.client.shop;

/// <summary>A costume on its unit, with its price.</summary>
public sealed partial class ShopExchangeSkinShopWindow : WindowCreatePage
{
    [Template] StandingPicture m_unitStandingPicture = null!;
    [Template] CanvasOrderController m_canvasOrder = null!;
    [Template] TextLabel? m_messageTitle = null;
    [Template] TextLabel? m_messageText = null;

    // Only used if the costume is for sale.
    [Template] Button? m_purchaseButton = null;
    [Template] TextLabel? m_buttonText = null;
    [Template] ShopPriceItemDetail? m_shopPurchaseItemDetail = null;

    Action? m_onAccept;

    public void OnExChangeButton()
    {
        m_onAccept?.Invoke();
        Close();
    }

    void ShowCostume(int unitId, int skinId, int orderInLayer)
    {
        m_canvasOrder.SetupUICanvas(orderInLayer);
        if (GameDataFactory.Instance.UnitSkinTable.GetData(unitId, skinId) is not { } skin) return;

        m_messageTitle?.Text = skin.name;
        m_messageText?.Text = skin.description;
        AddStartOpenFunction(() =>
            m_unitStandingPicture.Show(skin.resource_id, orderInLayer: m_canvasOrder.BaseCanvasSortingOrder));
        AddStartCloseFunction(() => m_unitStandingPicture.DestroyObject());
    }

    /// <summary>
    /// If the player doesn't have enough stones, there is no button. For other prices the button is disabled.
    /// </summary>
    void SetupPrice(bool isExchange, bool canPurchase, cShopData shopData)
    {
        m_shopPurchaseItemDetail?.Setup(shopData, canPurchase);
        m_buttonText?.Text = cMessageExpand.GetText(
            isExchange ? eMessage.COMMON_EXCHANGE_TEXT : eMessage.COMMON_PURCHASE);
        if (m_purchaseButton == null) return;

        m_purchaseButton.Object.IsActive = !shopData.IsAnyStonePrice || canPurchase;
        m_purchaseButton.AllowUnless(canPurchase ? null : shopData.Refusal);
    }
}
