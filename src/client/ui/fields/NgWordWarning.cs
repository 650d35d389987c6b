namespace kvo.client.ui;

/// <summary>Tells the player that a text holds a word it can't hold; the input stays as typed.</summary>
public static class NgWordWarning
{
    const int Order = CanvasOrder.WholeScreen;

    public static void Open(Action? closed = null) =>
        WindowMessagePopup.Open(Order, cMessageExpand.GetMessage(eMessage.WARNING_NG_WORD), popup =>
    {
        popup.SetupOkButton(cMessageExpand.GetText(eMessage.COMMON_CLOSE), static close => close());
        popup.AddFinishCloseFunction(closed);
        if (popup.Object.Find("BGFilter") is { } filter) filter.IsActive = false;
        WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack,
            WindowPageController.ParentType.Main);
    });
}
