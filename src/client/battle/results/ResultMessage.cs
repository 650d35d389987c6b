using System.Collections;

namespace kvo.client.battle;

/// <summary>What the opener of the results has to tell the player beside them.</summary>
static class ResultMessage
{
    /// <summary>Ends when the player has closed it.</summary>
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
