namespace kvo.client.quest;

/// <summary>Nothing reaches the server before all of this is right. Each question that the player answers begins the checks anew.</summary>
public sealed partial class cQuestSortie
{
    const int PopupOrder = 1400;
    const int StaminaOrder = 610;

    static int DeckNumber => cSaveUtl.Load(cSaveUtl.SaveKind.SelectDeck, 0);
    static DeckData Deck => UserData.Instance.GetFormationData().GetDeckData(DeckNumber);

    QuestData Quest => QuestDataBase.Instance.GetDataFromId(m_stateData.selectQuestIndex);

    public void OnSortieButton(bool isPlayScenario) => ActGameStart(m_stateData.playStory || IsStoryNew(Quest), acceptEmpty: false);

    /// <summary>Golden doors tell theirs until they have given their rare ability.</summary>
    static bool IsStoryNew(QuestData quest) => quest.Category == eQuestCategory.PremiumDungeon ? !quest.IsAcquiredUniqueSubSkill() : quest.Rank == 0;

    /// <param name="acceptEmpty">The player goes although his team is weak.</param>
    void ActGameStart(bool isPlayScenario, bool acceptEmpty)
    {
        var (quest, deck) = (Quest, Deck);
        var friends = UserData.Instance.FriendState;
        if (!quest.IsWithinPlayableTerm) Tell(eMessage.TERM_IS_ALREADY_END);
        else if (quest.ConsumptionItem is { } item && item.GetPossNum() < quest.mana) WindowMessagePopupManager.OpenNotEnoughItem(PopupOrder, item.GetIconName(), null);
        else if (!acceptEmpty && deck.IsEmpty()) Tell(eMessage.QUEST_ALERT_DECK_EMPTY);
        else if (!deck.IsEmpty() && friends is { SelectedFriend: not null, SelectedRentalUnit: { } rented } && deck.ContainsUnitCard(rented.CharaId)) Tell(eMessage.QUEST_START_WARNING_SAME_UNIT);
        else if (!acceptEmpty && deck.GetAvgLevel() < quest.RecommendLevel) AskWhetherWeakTeamGoes(() => ActGameStart(isPlayScenario, acceptEmpty: true));
        else if (!quest.IsConsumption && UserData.Instance.Stamina < quest.mana)
            WindowPurchaseStaminaConfirmPage.Open(() => ActGameStart(isPlayScenario, acceptEmpty), StaminaOrder, StaminaOrder);
        else StartQuest(quest, isPlayScenario);
    }

    void StartQuest(QuestData quest, bool isPlayScenario)
    {
        // Whoever has set off can't turn back.
        SetBackAction(static () => true);
        ServerAccessManager.Instance.StartQuest(quest.Id, DeckNumber, UserData.Instance.FriendState.SelectedFriend?.UserCode,
            reply => GameScene.CallGameScene(quest.Id, isPlayScenario, reply.txid, reply.sub_skill_list, isReplay: false, useReplayUnit: false, playPreAdv: true),
            onError: null, EventDataBase.Instance.IsTrainingEventForChapter(quest.Chapter) ? UserData.Instance.TrainingMenuRecord.Load(quest.Id) : []);
    }

    static void Tell(eMessage message) => WindowPopupPage.Open(cMessageExpand.GetMessage(message), WindowPopupPage.Layout.Ok, static popup => popup.OpenAsDialog());

    static void AskWhetherWeakTeamGoes(Action go) =>
        WindowPopupPage.Open(cMessageExpand.GetMessage(eMessage.QUEST_ALERT_DECK_AVG_LEVEL), WindowPopupPage.Layout.Yes | WindowPopupPage.Layout.No, popup =>
        {
            popup.OnDecideAction = go;
            WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.TopPopup);
        });
}
