using System.Collections;

namespace kvo.client.battle;

/// <summary>Shows a message that whoever opened the results wants to tell the player.</summary>
static class ResultMessage
{
    /// <summary>Ends when the player has closed the message.</summary>
    public static IEnumerator Show(eMessage message)
    {
        WindowMessagePopup? popup = null;
        yield return WindowMessagePopupManager.BaseOkWindow(
            CanvasOrder.TopPopup, cMessageExpand.GetMessage(message),
            cMessageExpand.GetText(eMessage.COMMON_CLOSE), decideAction: null, opened =>
            {
                popup = opened;
                opened.SetBackAction(() =>
                {
                    opened.Close();
                    return true;
                });
                opened.OpenAsDialog();
            });
        while (Life.IsAlive(popup)) yield return null;
    }
}
