using System.Collections;

namespace kvo.client.net;

/// <summary>
/// The dialogs after a failed call. The call waits under its cover until the player has answered, so a touch beside
/// the dialog doesn't close it, and if the dialog closes together with its screen, it is opened again. Only a change
/// of scenes ends it without an answer. In any case <c>next</c> is called at the end.
/// </summary>
public sealed partial class ServerAccessManager
{
    Routine? m_asking;

    /// <summary>
    /// Whether the player still has to answer the newest dialog. Usually its call waits as well, but one that wasn't
    /// sent during maintenance has ended already.
    /// </summary>
    public bool IsAsking => m_asking is { IsRunning: true };

    void OpenMessageDialog(MessageData message, Action action, Action? next = null) =>
        Ask(dialog => WindowPopupPage.Open(message, WindowPopupPage.Layout.Ok, popup =>
        {
            popup.OnDecideAction = dialog.Answer(action);
            dialog.Open(popup);
        }, ignoreIfStateChanged: false), next);

    /// <summary>Asks something that can't be undone after a yes.</summary>
    void OpenQuestion(MessageData message, Action yes, Action no, Action next) =>
        Ask(dialog => WindowPopupPage.Open(
            message, WindowPopupPage.Layout.YesForGood | WindowPopupPage.Layout.No, popup =>
        {
            popup.OnDecideAction = dialog.Answer(yes);
            popup.OnCancelAction = dialog.Answer(no);
            dialog.Open(popup);
        }, ignoreIfStateChanged: false), next);

    void OpenMaintenanceDialog(MessageData message, Action action, Action next) =>
        Ask(dialog => WindowMaintenancePopup.Open(message, popup =>
        {
            popup.OnOkAction = dialog.Answer(action);
            dialog.Open(popup);
        }), next);

    /// <summary>Offers the way to the title, and another try if that can help.</summary>
    void OpenErrorDialog(MessageData message, Action? retry, Action? next = null)
    {
        const WindowConnectionErrorPopupPage.Layout goToTitleOnly = WindowConnectionErrorPopupPage.Layout.GoToTitle;
        var layout = retry == null ? goToTitleOnly : goToTitleOnly | WindowConnectionErrorPopupPage.Layout.Retry;
        Ask(dialog => WindowConnectionErrorPopupPage.Open(message, layout, popup =>
        {
            if (retry != null) popup.OnRetry = dialog.Answer(retry);
            popup.OnGoToTitle = dialog.Answer(GoToTitle);
            dialog.Open(popup);
        }), next);
    }

    void Ask(Func<Dialog, Routine?> open, Action? next) => m_asking = StartRoutine(WaitForAnswer(open, next));

    static IEnumerator WaitForAnswer(Func<Dialog, Routine?> open, Action? next)
    {
        var dialog = new Dialog(next);
        Routine? opening;
        do
        {
            opening = open(dialog);
            // An error in it must not end this routine, because somebody waits for the answer.
            while (opening is { IsRunning: true } || dialog.IsWaiting) yield return null;
        }
        while (dialog.MayComeBack && opening is not { IsDone: false } && !SceneChanger.Instance.IsChanging);
        if (!dialog.IsAnswered) dialog.GoOn();
    }

    sealed class Dialog(Action? next)
    {
        WindowCreatePage? m_page;

        public bool IsAnswered { get; private set; }
        public bool IsWaiting => !IsAnswered && Life.IsAlive(m_page);

        /// <summary>
        /// Whether the dialog can be opened again. If its template is missing, another try wouldn't help.
        /// </summary>
        public bool MayComeBack => !IsAnswered && m_page != null;

        public void Open(WindowCreatePage page)
        {
            m_page = page;
            page.OpenAboveCovers();
        }

        public Action Answer(Action action) => () =>
        {
            IsAnswered = true;
            action();
            GoOn();
        };

        public void GoOn() => next?.Invoke();
    }
}
