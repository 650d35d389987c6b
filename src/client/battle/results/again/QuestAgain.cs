namespace kvo.client.battle;

/// <summary>The same quest once more: whether it can be, and how it begins.</summary>
static class QuestAgain
{
    public static QuestData SelectedQuest =>
        QuestDataBase.Instance.GetDataFromId(cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0));

    /// <summary>Tells the player when the quest has ended meanwhile.</summary>
    public static bool IsOpen(QuestData quest, Action? onRead)
    {
        if (quest.IsWithinPlayableTerm) return true;

        WindowPopupPage.Open(
            cMessageExpand.GetMessage(eMessage.TERM_IS_ALREADY_END), WindowPopupPage.Layout.Ok, popup =>
        {
            popup.OnDecideAction = onRead;
            popup.SetBackAction(() =>
            {
                popup.OnDecideButton();
                return true;
            });
            popup.SetOrderInLayer(CanvasOrder.TopPopup);
            popup.OpenAsDialog();
        });
        return false;
    }

    /// <summary>Tells the player what he lacks for so many runs.</summary>
    /// <param name="retry">Comes when he has got himself more stamina.</param>
    public static bool CanPay(QuestData quest, int times, Action retry)
    {
        if (GetFunds(quest) >= (long)quest.mana * times) return true;

        if (quest.ConsumptionItem is { } item)
            WindowMessagePopupManager.OpenNotEnoughItem(CanvasOrder.UnitDetailTop, item.GetIconName(), null);
        else WindowPurchaseStaminaConfirmPage.Open(retry, CanvasOrder.TopPopup, CanvasOrder.TopPopup);
        return false;
    }

    /// <summary>What the player has of that which the quest takes.</summary>
    public static long GetFunds(QuestData quest) => quest.ConsumptionItem?.GetPossNum() ?? UserData.Instance.Stamina;

    /// <summary>
    /// With the same deck, the same friend and the same training menus; the fight begins when the server has opened it.
    /// </summary>
    /// <param name="onStarted">Comes just before the scene changes.</param>
    public static void Start(int questId, bool playStory, Action? onStarted) => ServerAccessManager.Instance.StartQuest(
        questId, FormationData.ChosenNumber, UserData.Instance.FriendState.SelectedFriend?.UserCode,
        reply =>
        {
            onStarted?.Invoke();
            GameScene.CallGameScene(
                questId, playStory, reply.txid, reply.sub_skill_list, isReplay: false, useReplayUnit: false,
                playPreAdv: false);
        },
        onError: null, UserData.Instance.TrainingMenuRecord.Load(questId));
}
