namespace kvo.client.battle;

/// <summary>Questions for which the battle stands still.</summary>
static class BattleQuestion
{
    /// <summary>It stands still only once the question is there, and goes on before anything follows from the answer.</summary>
    /// <param name="answered">True for yes.</param>
    public static void Ask(GameSystem battle, MessageData question, Action<bool> answered)
    {
        WindowMessagePopupManager.BaseYesNoWindow(0, question, "はい", "いいえ", () => Answer(true), () => Answer(false), popup =>
        {
            battle.Suspend();
            popup.SetTimelineTimeUpdateModeInUnscaledGameTime();
            // However it goes, the battle goes on.
            popup.AddFinishCloseFunction(battle.Resume);
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.TopPopup);
        });

        void Answer(bool isYes)
        {
            battle.Resume();
            answered(isYes);
        }
    }
}
