namespace kvo.client.quest;

/// <summary>The first quest page: an island for each kind of quests. Some open later, and say when.</summary>
public sealed class cQuestStatePageEntrance : cQuestStatePageBase
{
    public sealed class EntranceButton
    {
        public eQuestCategory m_category;
        public Button m_button = null!;

        /// <summary>What has to be done first.</summary>
        public TextLabel? m_text = null;
    }

    [Template] StandingPicture? m_unitViewer = null;
    [Template] EntranceButton[] m_status = [];
    [Template] Button subStoryButton = null!;
    [Template] TextLabel subStoryButtonText = null!;
    Action<eQuestCategory>? m_selectCategory;
    Action? m_selectSubStory;

    public void SetSelectPanelEvent(Action<eQuestCategory> action) => m_selectCategory = action;
    public void SetSelectSubStoryEvent(Action action) => m_selectSubStory = action;

    public void OnSubStoryButton() => m_selectSubStory?.Invoke();

    protected override void OnCreate()
    {
        foreach (var entry in m_status) entry.m_button.Click.Add(() => m_selectCategory?.Invoke(entry.m_category));
        AddStartOpenFunction(() => CreateUnitStandingPicture(Guide, m_unitViewer));
        AfterTutorialAction();
    }

    void AfterTutorialAction()
    {
        bool isTutorialDone = QuestDataBase.Instance.GetRecord(ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_Quest_5)) is { wins: > 0 };
        SetOpen(eQuestCategory.Daily, isTutorialDone);
        SetOpen(eQuestCategory.NormalDungeon, isTutorialDone);
        SetOpen(eQuestCategory.BossChallenge, IsUnlocked("boss_challenge_unlock", ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest), eMessage.QUEST_BOSS_CHALLENGE_UNLOCK_CONDITION);
        SetOpen(eQuestCategory.SpecialChallenge, IsUnlocked("sp_challenge_unlock", ExtraDefine.Int.Game_AfterTutorial_SpChallenge_UnlockQuest), eMessage.QUEST_SP_CHALLENGE_UNLOCK_CONDITION);
        subStoryButton.Interactable = IsUnlocked("sub_story_unlock", ExtraDefine.Int.Game_AfterTutorial_SubStory_UnlockQuest);
        subStoryButtonText.Text = cMessageExpand.GetMessage(eMessage.QUEST_SUB_STORY_UNLOCK_CONDITION).message;
    }

    void SetOpen(eQuestCategory category, bool isOpen, eMessage condition = eMessage.NONE)
    {
        var entry = Array.Find(m_status, entry => entry.m_category == category)!;
        entry.m_button.Interactable = isOpen;
        if (condition != eMessage.NONE && entry.m_text != null) entry.m_text.Text = cMessageExpand.GetMessage(condition).message;
    }

    static bool IsUnlocked(string guide, ExtraDefine.Int unlockQuest) => TutorialManager.Instance.QuestUnlockTutorial(guide, ExtraDefine.GetDefineData(unlockQuest));
}
