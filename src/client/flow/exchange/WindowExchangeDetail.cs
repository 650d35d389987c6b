namespace kvo.client.flow;

/// <summary>
/// How many of something the player wants, and what becomes of his purse. Whoever opens it may say what the button
/// does instead of exchanging.
/// <para><c>.Preview.cs</c> holds what is shown while he chooses.</para>
/// </summary>
public partial class WindowExchangeDetail : WindowPurchaseDetailsBase
{
    const string TemplatePath = "UI/Shop/Shop_ExchangeDetails.prefab";

    [Template] SceneObject m_exchange = null!;

    /// <summary>Everything about the price. Callers that take something else hide it.</summary>
    [Template] SceneObject m_resourceContentArea = null!;

    /// <summary>Gets how many were exchanged.</summary>
    public Action<int>? OnCompleteExchangeEvent { get; set; }

    /// <summary>Takes the place of the exchange; the window closes afterwards.</summary>
    public Action? OnForceExChange { get; set; }

    /// <summary>Gets the exchange and decides whether it takes place.</summary>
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
