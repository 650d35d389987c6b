namespace kvo.client.flow;

/// <summary>
/// Says that there isn't enough stamina, and leads to what restores it. Afterwards the player's action continues.
/// </summary>
public sealed class WindowPurchaseStaminaConfirmPage : WindowCreatePage
{
    [Template] TextLabel m_TitleText = null!;
    [Template] TextLabel m_DescriptionText = null!;
    int m_purchaseOrder;
    Action? m_retry;

    /// <param name="purchaseOrder">The order of the page that offers stamina.</param>
    public static void Open(Action? retry, int orderInLayer, int purchaseOrder) =>
        WindowPageManager.Instance.OpenDialog<WindowPurchaseStaminaConfirmPage>("UI/Stamina/StaminaConfirm.prefab",
            page => page.Setup(retry, orderInLayer, purchaseOrder), onlyOnce: true);

    public void Setup(Action? retry, int orderInLayer, int purchaseOrder)
    {
        SetCanvasOrder(orderInLayer);
        (m_purchaseOrder, m_retry) = (purchaseOrder, retry);
        var message = cMessageExpand.GetMessage(eMessage.PURCHASE_STAMINA);
        (m_TitleText.Text, m_DescriptionText.Text) = (message.title, message.message);
    }

    public void OnOkButton()
    {
        WindowPurchaseStaminaPage.Open(m_purchaseOrder, m_retry);
        Close();
    }
}
