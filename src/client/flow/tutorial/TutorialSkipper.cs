using System.Collections;

namespace kvo.client.flow;

/// <summary>Lets new players skip the tutorial.</summary>
public static class TutorialSkipper
{
    /// <summary>Whether the player will be asked.</summary>
    public static bool CanSkip => TutorialManager.Instance.CurrentTutorialStep == eTutorialStep.Battle_Quest1;

    /// <summary>Ends when the player has answered.</summary>
    /// <param name="callback">Called with true if the player wants to skip it.</param>
    public static IEnumerator AskTutorialSkip(Action<bool> callback)
    {
        if (CanSkip) yield return Wait.ForEnd(end => OpenQuestion(callback, end));
    }

    public static Routine? Skip() => ServerAccessManager.Instance.SkipTutorial(static _ =>
    {
        // The first quest may have been begun before. It would stay selected, and hide the next one above the list.
        cSaveUtl.Save(0, cSaveUtl.SaveKind.SelectQuest);
        TrackingService.SendTutorialCompletionEvent((int)eTutorialStep.End);
    }, onError: null);

    static Routine? OpenQuestion(Action<bool> callback, Action end) =>
        WindowPageManager.Instance.CreateWindowAsync<cPopupTutorialSkip>("UI/Title/TutorialSkipPopup.prefab", popup =>
        {
            popup.Setup(() => Answer(false), () => Confirm(() => Answer(true)));
            popup.SetBackAction(static () => true);
            popup.OpenAsDialog();

            void Answer(bool skips)
            {
                callback(skips);
                end();
                popup.Close();
            }
        }, ignoreIfStateChanged: false, withLoadingCover: true, dropped: end);

    static void Confirm(Action yes) => WindowMessagePopupManager.BaseYesNoWindow(CanvasOrder.TopPopup,
        cMessageExpand.GetMessage(eMessage.TUTORIAL_SKIP_CONFIRMATION),
        cMessageExpand.GetText(eMessage.COMMON_BUTTON_OK),
        cMessageExpand.GetText(eMessage.COMMON_CANCEL_BUTTON), yes);
}

/// <summary>Asks new players whether they want to play the tutorial.</summary>
public sealed class cPopupTutorialSkip : WindowCreatePage
{
    Action m_onBeginTutorial = null!;
    Action m_onSkipTutorial = null!;

    public void Setup(Action onBeginTutorial, Action onSkipTutorial) =>
        (m_onBeginTutorial, m_onSkipTutorial) = (onBeginTutorial, onSkipTutorial);

    public void OnBeginTutorial() => m_onBeginTutorial();
    public void OnSkipTutorial() => m_onSkipTutorial();
}
