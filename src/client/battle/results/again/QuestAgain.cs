namespace kvo.client.battle;

/// <summary>Plays a quest again: checks whether that is possible, and begins it.</summary>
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
        if (!IsSameDay(onEnded) || !IsOpen(quest, onEnded) || !HasTriesLeft(quest)) return;

        if (!isStamina || CanPay(quest, times: 1, () => Ask(quest, isStamina, start, onEnded)))
            WindowPageManager.Instance.OpenDialog<cResultRetryConfirm>(eResultPopupData.PopUp_4.GetPrefabPath(),
                page => page.Setup(quest, isStamina, () =>
                {
                    // The day or the quest may have ended while the question was open.
                    if (IsSameDay(onEnded) && IsOpen(quest, onEnded)) start();
                }), layer: WindowPageController.ParentType.Result);
    }

    /// <summary>Whether the quest can still be played. If it has ended meanwhile, the player is told.</summary>
    public static bool IsOpen(QuestData quest, Action? onRead)
    {
        if (!quest.IsWithinPlayableTerm) ShowNotice(eMessage.TERM_IS_ALREADY_END, onRead);
        return quest.IsWithinPlayableTerm;
    }

    /// <summary>Whether the quest can be tried once more. If not, the player is told.</summary>
    public static bool HasTriesLeft(QuestData quest)
    {
        bool isOver = quest.TriesLeft <= 0;
        if (isOver) ShowNotice(eMessage.QUEST_NO_TRIES_LEFT, onRead: null);
        return !isOver;
    }

    /// <summary>Whether anybody is in the selected team. If not, the player is told.</summary>
    public static bool HasTeam()
    {
        bool isEmpty = UserData.Instance.GetFormationData().Chosen.IsEmpty();
        if (isEmpty) ShowNotice(eMessage.QUEST_ALERT_DECK_EMPTY, onRead: null);
        return !isEmpty;
    }

    /// <summary>Whether the player can pay for this many runs. If not, a message says what is missing.</summary>
    /// <param name="retry">Called when the player has bought more stamina.</param>
    public static bool CanPay(QuestData quest, int times, Action retry)
    {
        if (quest.Funds >= (long)quest.mana * times) return true;

        if (quest.ConsumptionItem is { } item)
            WindowMessagePopupManager.OpenNotEnoughItem(CanvasOrder.UnitDetailTop, item.GetIconName(), null);
        else WindowPurchaseStaminaConfirmPage.Open(retry, CanvasOrder.TopPopup, CanvasOrder.TopPopup);
        return false;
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
    /// Begins with the same deck, the same friend's unit and the same training menus, as soon as the server has opened
    /// the quest.
    /// </summary>
    /// <param name="leave">Called just before the scene changes, with the action that begins the battle.</param>
    public static void Start(int questId, bool playStory, Action<Action> leave) =>
        ServerAccessManager.Instance.StartQuest(
            questId, FormationData.ChosenNumber, UserData.Instance.FriendState.SelectedFriend?.UserCode,
            reply => leave(() => GameScene.CallGameScene(
                questId, playStory, reply.txid, reply.sub_skill_list, isReplay: false, useReplayUnit: false,
                playPreAdv: false, GameScene.GetPlayBattleData.OpenedQuest)),
            onError: null, UserData.Instance.TrainingMenuRecord.Load(questId));

    /// <summary>
    /// No quest begins before the home has handled a new game day. The player goes there by the usual way, so that
    /// nothing that belongs to the result is left out.
    /// </summary>
    public static bool IsSameDay(Action leadHome)
    {
        if (!ClientTime.IsDayChangeDue) return true;

        ShowNotice(eMessage.GAME_DATE_CHANGED, () =>
        {
            HomeScene.BackHomeData = new HomeStateController.StateCmd();
            leadHome();
        });
        return false;
    }

    static void ShowNotice(eMessage message, Action? onRead) =>
        WindowPopupPage.Open(cMessageExpand.GetMessage(message), WindowPopupPage.Layout.Ok, popup =>
        {
            popup.OnDecideAction = onRead;
            popup.SetOrderInLayer(CanvasOrder.TopPopup);
            popup.OpenAsDialog();
        });
}
