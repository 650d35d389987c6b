using kvo.client.account;

namespace kvo.client.net;

/// <summary>
/// What the player is asked when a call fails. The call waits under its cover meanwhile, so a dialog always opens, isn't closed
/// by a touch beside it, and lets the call end when its scene takes it away unanswered.
/// </summary>
public sealed partial class ServerAccessManager
{
    /// <summary>Above the covers.</summary>
    const int DialogOrder = 2921;

    static void OpenMessageDialog(MessageData message, Action action, Action? closed = null) => WindowPopupPage.Open(message, WindowPopupPage.Layout.Ok, popup =>
    {
        popup.OnDecideAction = action;
        OpenAbove(popup, closed);
    }, ignoreIfStateChanged: false);

    static void OpenMaintenanceDialog(MessageData message, Action action, Action closed) => WindowMaintenancePopup.Open(message, popup =>
    {
        popup.OnOkAction = action;
        OpenAbove(popup, closed);
    });

    static void OpenErrorDialog(MessageData message, Action? retry, Action goToTitle, Action? closed = null)
    {
        const WindowConnectionErrorPopupPage.Layout goToTitleOnly = WindowConnectionErrorPopupPage.Layout.GoToTitle;
        WindowConnectionErrorPopupPage.Open(message, retry == null ? goToTitleOnly : goToTitleOnly | WindowConnectionErrorPopupPage.Layout.Retry, popup =>
        {
            bool isRetried = false;
            popup.OnRetry = () =>
            {
                isRetried = true;
                retry?.Invoke();
            };
            popup.OnGoToTitle = goToTitle;
            OpenAbove(popup, () =>
            {
                if (!isRetried) closed?.Invoke();
            });
        });
    }

    static void OpenAbove(WindowCreatePage popup, Action? closed)
    {
        popup.SetCanvasOrder(DialogOrder);
        popup.SetBackAction(static () => true);
        popup.AddStartCloseFunction(closed);
        popup.OpenAsDialog();
    }
}
