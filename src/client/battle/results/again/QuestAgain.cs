namespace kvo.client.battle;

/// <summary>Checks whether a quest can be played again, and asks the player.</summary>
static class QuestAgain
{
    public static QuestData SelectedQuest =>
        QuestDataBase.Instance.GetDataFromId(cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));

    /// <summary>Asks whether the player wants to fight the quest once more, and says what it takes.</summary>
    /// <param name="isStamina">Whether the run costs what the quest costs.</param>
    /// <param name="onEnded">Called when the player has read that the day or the quest has ended meanwhile. It has to
    /// lead home.</param>
    public static void Ask(QuestData quest, bool isStamina, Action start, Action onEnded)
    {
        int runs = isStamina ? 1 : 0;
        if (IsOpen() && QuestCondition.IsTeamReady(quest, runs)
            && QuestCondition.HasStamina(quest, runs, () => Ask(quest, isStamina, start, onEnded)))
            WindowPageManager.Instance.OpenDialog<cResultRetryConfirm>(eResultPopupData.PopUp_4.GetPrefabPath(),
                page => page.Setup(quest, isStamina, () =>
                {
                    // The day or the quest may have ended while the question was open.
                    if (IsOpen()) start();
                }), layer: WindowPageController.ParentType.Result);

        bool IsOpen() => IsSameDay(onEnded) && QuestCondition.IsOpen(quest, onEnded);
    }

    /// <summary>Shows the cost of this many runs, and what will be left.</summary>
    public static void ShowCost(CostViewDiv view, QuestData quest, int times)
    {
        if (quest.ConsumptionItem is { } item)
        {
            view.SetName(item.GetIconName());
            if (item.IconPath is { } icon) view.SetIcon(icon);
        }
        view.SetCost(quest.Funds, quest.Funds - (long)quest.mana * times);
    }

    /// <summary>
    /// No quest begins before the home has handled a new game day. The player goes there by the usual way, so that
    /// nothing that belongs to the result is left out.
    /// </summary>
    public static bool IsSameDay(Action leadHome)
    {
        if (!ClientTime.IsDayChangeDue) return true;

        WindowPopupPage.Tell(eMessage.GAME_DATE_CHANGED, () =>
        {
            HomeScene.BackHomeData = new HomeStateController.StateCmd();
            leadHome();
        });
        return false;
    }
}
