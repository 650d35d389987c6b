namespace kvo.client.quest;

/// <summary>Leaves quests to the player's units (おまかせ), once the player has won them well enough.</summary>
public abstract partial class cQuestStatePageBase
{
    /// <summary>Whether the results are being shown. The window below them stays open then.</summary>
    bool m_isPlayDelegation;

    /// <param name="onComplete">Called when the units have finished, and again after the results.</param>
    void OnDelegation(QuestData data, Action onComplete)
    {
        if (data.IsConsumption && data.Category.IsDungeon())
            Ask<cQuestDelegationDungeonWindow>("DungeonQuest_StandbyDelegation");
        else if (EventDataBase.Instance.IsTrainingEventForChapter(data.Chapter))
            Ask<cQuestDelegationTrainingWindow>("Training_Quest_StandbyDelegation");
        else if (data.IsConsumption) Ask<cQuestDelegationWindow>("Quest_StandbyDelegationConsumption");
        else Ask<cQuestDelegationWindow>("Quest_StandbyDelegation");

        void Ask<T>(string template) where T : DelegationWindow =>
            WindowPageManager.Instance.OpenDialog<T>($"UI/Quest/{template}.prefab", window =>
                window.Setup(data, (quest, runs) =>
                {
                    window.AddFinishCloseFunction(() => ActDelegationStart(quest, runs, onComplete));
                    window.Close();
                }), onlyOnce: true, WindowPageController.ParentType.TopPopup);
    }

    void ActDelegationStart(QuestData data, int runs, Action onComplete)
    {
        if (!QuestStateController.IsStillOpen(data)) return;

        QuestDelegation.Begin(data, runs, () =>
        {
            m_selectedQuest = data;
            m_isPlayDelegation = true;
            onComplete();
        }, () => EndDelegation(data, onComplete));
    }

    void EndDelegation(QuestData data, Action onComplete)
    {
        m_isPlayDelegation = false;
        // The player may have repeated the runs from the results.
        onComplete();
        // A higher rank or a won ability changes the rows behind the window.
        foreach (var list in Object.GetAllBelow<QuestViewController>()) list.Refresh();
        var quest = QuestDataBase.Instance.GetDataFromId(data.Id);
        if (TemporaryData.Instance.CheckAfterAcquiredUniqueSubSkill && quest.BtlAfterStory.Scenario != "")
            TellStoryAfter(quest);
        else AnnounceRareAbility();
    }

    /// <summary>
    /// Tells the story at the end of a golden cave. It leads back to this page, which then announces the rare ability.
    /// </summary>
    static void TellStoryAfter(QuestData quest)
    {
        HomeScene.BackHomeData = new QuestStateController.StateCmd(quest.Id, redirectToDeck: false);
        var (book, scenario) = quest.BtlAfterStory;
        StandAdvScene.CallGameAdv(
            [scenario, .. StoryDataBase.Instance.GetNextListInMainAndEvent(scenario, book)],
            static () => SceneChanger.Instance.MoveScene(SceneType.Home), isBgmRestart: true);
    }

    /// <summary>Announces the rare ability that a golden cave gives only once.</summary>
    protected static void AnnounceRareAbility()
    {
        var memory = TemporaryData.Instance;
        if (memory is { CheckAfterAcquiredUniqueSubSkill: true, CheckQuest: { } check })
            WindowPopupPage.Tell(eMessage.GET_QUEST_SSR_SUBSKILL, read: null, check.Quest.Name);
        memory.CheckQuestClear();
    }
}
