namespace kvo.client.flow;

/// <summary>
/// Lets the player choose how many of something to buy, and shows what the player will have afterwards. The caller can
/// replace the purchase by another action.
/// <para><c>.Preview.cs</c> shows the result before the purchase.</para>
/// </summary>
public partial class WindowExchangeDetail : WindowPurchaseDetailsBase
{
    const string TemplatePath = "UI/Shop/Shop_ExchangeDetails.prefab";

    [Template] SceneObject m_exchange = null!;

    /// <summary>Everything about the price. Hidden by callers who take something else.</summary>
    [Template] SceneObject m_resourceContentArea = null!;

    /// <summary>Called with the number that was exchanged.</summary>
    public Action<int>? OnCompleteExchangeEvent { get; set; }

    /// <summary>Called instead of the exchange. The window closes afterwards.</summary>
    public Action? OnForceExChange { get; set; }

    /// <summary>Called with the exchange, to decide whether it takes place.</summary>
    public Action<Action>? ConfirmExchange { get; set; }

    int Count => (int)m_slider.Value;

    public static void Open(WindowPageController.ParentType parentType, int sortingOrder, int shopId,
        Action<WindowExchangeDetail>? callback) =>
        Create(TemplatePath, parentType, sortingOrder, shopId, callback);

    public void OnExChangeButton()
    {
        if (OnForceExChange != null)
        {
            OnForceExChange();
            Close();
        }
        else if (Count <= 0) return;
        else if (!m_shopData.IsInTerm) m_fastToast.PlayToast(cMessageExpand.GetText(eMessage.SHOP_OVER));
        else if (ConfirmExchange != null) ConfirmExchange(ActionPurchaseShopItem);
        else ActionPurchaseShopItem();
    }

    public void SetEnableInfo(bool isEnable)
    {
        m_resourceContentArea.IsActive = isEnable;
        m_exchangeNumAreaRect.IsActive = isEnable;
    }

    protected static void Create<T>(string path, WindowPageController.ParentType parentType, int sortingOrder,
        int shopId, Action<T>? callback, Action<T>? prepare = null) where T : WindowExchangeDetail =>
        WindowPageManager.Instance.CreateWindowAsync<T>(path, window =>
        {
            window.m_canvasController.SetupUICanvas(sortingOrder + CanvasOrder.WindowStep);
            prepare?.Invoke(window);
            window.Setup(shopId);
            WindowPageManager.Instance.OpenPage(window, WindowPageManager.Adjunct.PanelBack, parentType);
            callback?.Invoke(window);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    protected virtual void ActionPurchaseShopItem()
    {
        int count = Count;
        ServerAccessManager.Instance.ExchangeShopItem(m_shopData.id, count, _ => Finish(count), onError: null);
    }

    protected void Finish(int count)
    {
        if (IsAlive) Close();
        OnCompleteExchangeEvent?.Invoke(count);
    }
}
