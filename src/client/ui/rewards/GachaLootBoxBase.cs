namespace kvo.client.ui;

/// <summary>The animation of a box that opens. The caller shows its content afterwards.</summary>
public sealed class GachaLootBoxBase : WindowCreatePage
{
    const string PagePath = "UI/Gacha/Gacha_LootBoxPopup";

    [Template] CanvasOrderController m_canvasOrderController = null!;

    /// <summary>Opens a box. Nothing happens while another one is open already.</summary>
    public static Routine? Open(int sortingOrder, Action<GachaLootBoxBase>? callback) =>
        WindowPageManager.Instance.CreateWindowAsync<GachaLootBoxBase>(PagePath, popup =>
        {
            popup.SetupCanvas(sortingOrder);
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
                WindowPageController.ParentType.TopPopup);
            callback?.Invoke(popup);
        }, ignoreIfStateChanged: true, ignoreIfExists: true);

    public void SetupCanvas(int orderInLayer) => m_canvasOrderController.SetupUICanvas(orderInLayer);
}
