namespace kvo.client.battle;

/// <summary>Questions for which the battle stands still.</summary>
static class BattleQuestion
{
    const int Order = CanvasOrder.TopPopup + 10;

    /// <summary>
    /// It stands still only once the question is there, and goes on before anything follows from the answer.
    /// </summary>
    /// <param name="answered">True for yes.</param>
    public static void Ask(GameSystem battle, MessageData question, Action<bool> answered)
    {
        WindowMessagePopupManager.BaseYesNoWindow(
            Order, question, cMessageExpand.GetText(eMessage.COMMON_BUTTON_YES),
            cMessageExpand.GetText(eMessage.COMMON_BUTTON_NO), () => Answer(true), () => Answer(false), Open);

        void Open(WindowMessagePopup popup)
        {
            battle.Suspend();
            popup.SetTimelineTimeUpdateModeInUnscaledGameTime();
            // However it goes, the battle goes on.
            popup.AddFinishCloseFunction(battle.Resume);
            popup.OpenAsDialog();
        }

        void Answer(bool isYes)
        {
            battle.Resume();
            answered(isYes);
        }
    }
}
