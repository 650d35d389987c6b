namespace kvo.client.battle;

/// <summary>Asks the player something while the battle stands still.</summary>
static class BattleQuestion
{
    const int Order = CanvasOrder.TopPopup + 10;

    /// <summary>
    /// The battle stands still as soon as the question is open, and goes on before the answer takes effect.
    /// </summary>
    /// <param name="answered">Receives true for yes.</param>
    public static void Ask(GameScene scene, MessageData question, Action<bool> answered)
    {
        Action? goOn = null;
        WindowMessagePopupManager.BaseYesNoWindow(
            Order, question, cMessageExpand.GetText(eMessage.COMMON_BUTTON_YES),
            cMessageExpand.GetText(eMessage.COMMON_BUTTON_NO), () => Answer(true), () => Answer(false), Open);

        void Open(WindowMessagePopup popup)
        {
            goOn = scene.Rest();
            popup.SetTimelineTimeUpdateModeInUnscaledGameTime();
            // The battle goes on whichever way the popup closes.
            popup.AddFinishCloseFunction(goOn);
            popup.OpenAsDialog();
        }

        void Answer(bool isYes)
        {
            goOn?.Invoke();
            answered(isYes);
        }
    }
}
