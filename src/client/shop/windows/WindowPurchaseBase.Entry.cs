namespace kvo.client.shop;

public sealed partial class WindowPurchaseBase
{
    const string TemplatePath = "UI/Shop/Shop_{0}.prefab";

    /// <summary>
    /// The window opens a little above the page that leads to it, and never below the popups of the home.
    /// </summary>
    public static void Open(WindowPageController.ParentType parentType, int sortingOrder,
        eShopWindowType shopWindowType, Action<WindowPage>? callback = null) =>
        Open(parentType, sortingOrder, shopWindowType, shopTabId: 0, callback);

    /// <param name="shopTabId">The tab that is shown first; 0 for the first one.</param>
    public static void Open(WindowPageController.ParentType parentType, int sortingOrder,
        eShopWindowType shopWindowType, int shopTabId, Action<WindowPurchaseBase>? callback = null) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPurchaseBase>(
            string.Format(TemplatePath, (int)shopWindowType), window =>
        {
            window.SetupCanvas(sortingOrder < CanvasOrder.TopPopup
                ? CanvasOrder.TopPopup
                : sortingOrder + CanvasOrder.WindowStep);
            window.m_parentType = parentType;
            window.Setup(shopWindowType, shopTabId);
            WindowPageManager.Instance.OpenPage(window, WindowPageManager.Adjunct.PanelBack, parentType);
            callback?.Invoke(window);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);
}
