namespace kvo.client.ui;

/// <summary>Tells the player that a text contains a forbidden word. The text stays as it was typed.</summary>
public static class NgWordWarning
{
    const int Order = CanvasOrder.WholeScreen;

    public static void Open(Action? closed = null) =>
        WindowMessagePopup.Open(Order, cMessageExpand.GetMessage(eMessage.WARNING_NG_WORD), popup =>
    {
        popup.SetupOkButton(cMessageExpand.GetText(eMessage.COMMON_CLOSE), static close => close());
        popup.AddFinishCloseFunction(closed);
        popup.Object.Find("BGFilter")?.IsActive = false;
        WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
            WindowPageController.ParentType.Main);
    });
}
