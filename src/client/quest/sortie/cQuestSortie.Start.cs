namespace kvo.client.quest;

/// <summary>
/// Checks everything before the server is asked to begin the quest. Each question that the player answers starts the
/// checks again.
/// </summary>
public sealed partial class cQuestSortie
{
    static DeckData Deck => UserData.Instance.GetFormationData().Chosen;

    QuestData Quest => QuestDataBase.Instance.GetDataFromId(m_questId);

    public void OnSortieButton() => ActGameStart(m_isPlayStory || Quest.IsStoryNew, acceptEmpty: false);

    /// <param name="acceptEmpty">Whether the player goes on although the team is weak.</param>
    void ActGameStart(bool isPlayScenario, bool acceptEmpty)
    {
        var (quest, deck) = (Quest, Deck);
        if (!QuestStateController.IsStillOpen(quest)) return;

        if (quest.TriesLeft <= 0) WindowPopupPage.Tell(eMessage.QUEST_NO_TRIES_LEFT);
        else if (quest.ConsumptionItem is { } item && item.GetPossNum() < quest.mana)
            WindowMessagePopupManager.OpenNotEnoughItem(CanvasOrder.Questions, item.GetIconName(), null);
        else if (!acceptEmpty && deck.IsEmpty()) WindowPopupPage.Tell(eMessage.QUEST_ALERT_DECK_EMPTY);
        else if (HoldsBorrowedUnit(deck)) WindowPopupPage.Tell(eMessage.QUEST_START_WARNING_SAME_UNIT);
        else if (!acceptEmpty && deck.GetAvgLevel() < quest.RecommendLevel)
            ConfirmWeakTeam(() => ActGameStart(isPlayScenario, acceptEmpty: true));
        else if (!quest.IsConsumption && UserData.Instance.Stamina < quest.mana)
            WindowPurchaseStaminaConfirmPage.Open(
                () => ActGameStart(isPlayScenario, acceptEmpty), CanvasOrder.HomeDialogs, CanvasOrder.HomeDialogs);
        else StartQuest(quest, isPlayScenario);
    }

    void StartQuest(QuestData quest, bool isPlayScenario)
    {
        // There is no way back once the quest has begun.
        SetBackAction(static () => true);
        var user = UserData.Instance;
        user.ForgetUnitEquipTransQuestUnless(quest.Id);
        bool isTraining = EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter);
        ServerAccessManager.Instance.StartQuest(
            quest.Id, FormationData.ChosenNumber, user.FriendState.SelectedFriend?.UserCode,
            reply => GameScene.CallGameScene(quest.Id, isPlayScenario, reply.txid, reply.sub_skill_list,
                isReplay: false, useReplayUnit: false, playPreAdv: true),
            onError: null, isTraining ? user.TrainingMenuRecord.Load(quest.Id) : []);
    }

    /// <summary>Whether the borrowed unit is in the deck already. Nobody can be in a team twice.</summary>
    static bool HoldsBorrowedUnit(DeckData deck) =>
        UserData.Instance.FriendState is { SelectedFriend: not null, SelectedRentalUnit: { } borrowed }
        && deck.ContainsUnitCard(borrowed.CharaId);

    static void ConfirmWeakTeam(Action go)
    {
        var question = cMessageExpand.GetMessage(eMessage.QUEST_ALERT_DECK_AVG_LEVEL);
        WindowPopupPage.Open(question, WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
        {
            popup.OnDecideAction = go;
            popup.OpenAsTopDialog();
        });
    }
}
