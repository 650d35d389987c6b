namespace kvo.client.quest;

/// <summary>
/// Checks everything before the server is asked to begin the quest. Each question that the player answers starts the
/// checks again.
/// </summary>
public sealed partial class cQuestSortie
{
    QuestData Quest => QuestDataBase.Instance.GetDataFromId(m_questId);

    public void OnSortieButton() => ActGameStart(m_isPlayStory || Quest.IsStoryNew, acceptEmpty: false);

    /// <param name="acceptEmpty">Whether the player goes on although the team is weak.</param>
    void ActGameStart(bool isPlayScenario, bool acceptEmpty)
    {
        var quest = Quest;
        if (!QuestStateController.IsStillOpen(quest) || !QuestCondition.IsTeamReady(quest, runs: 1)) return;

        if (!acceptEmpty && UserData.Instance.GetFormationData().Chosen.GetAvgLevel() < quest.RecommendLevel)
            ConfirmWeakTeam(() => ActGameStart(isPlayScenario, acceptEmpty: true));
        else if (QuestCondition.HasStamina(quest, runs: 1, () => ActGameStart(isPlayScenario, acceptEmpty)))
            StartQuest(quest, isPlayScenario);
    }

    void StartQuest(QuestData quest, bool isPlayScenario)
    {
        // There is no way back once the quest has begun.
        SetBackAction(static () => true);
        UserData.Instance.ForgetUnitEquipTransQuestUnless(quest.Id);
        GameScene.StartQuest(quest.Id, isPlayScenario);
    }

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
