namespace kvo.client.quest;

/// <summary>The first quest page, with an island for each kind of quest. Some open later, and say when.</summary>
public sealed class cQuestStatePageEntrance : cQuestStatePageBase
{
    public sealed class EntranceButton
    {
        public eQuestCategory m_category;
        public Button m_button = null!;

        /// <summary>Says what has to be done before it opens.</summary>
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
        AddStartOpenFunction(() => CreateUnitStandingPicture(Guide.ResourceId, m_unitViewer));
        AddFinishOpenFunction(TutorialStepAction);
        AddFinishOpenFunction(ExplainUnlocked);
        AfterTutorialAction();
    }

    /// <summary>
    /// A victory may have opened something that is still to be explained, because the player left the game before.
    /// </summary>
    void ExplainUnlocked()
    {
        // A command may have led on to another page at once.
        if (IsEffective) StartRoutine(TutorialManager.Instance.ExplainUnlockedQuests(AfterTutorialAction));
    }

    /// <summary>Opens the islands. Some need a won quest, and the explanation that follows it.</summary>
    void AfterTutorialAction()
    {
        int lastOfTutorial = ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_Quest_5);
        bool isTutorialDone = QuestDataBase.Instance.GetRecord(lastOfTutorial) is { wins: > 0 };
        foreach (var way in (EntranceButton[])[Find(eQuestCategory.Daily), Find(eQuestCategory.NormalDungeon)])
        {
            Open(way.m_button, way.m_text, isTutorialDone,
                eMessage.CHAPTER_CLEAR_UNLOCK_CONDITION.OpenedBy(lastOfTutorial));
        }

        var (boss, special) = (Find(eQuestCategory.BossChallenge), Find(eQuestCategory.SpecialChallenge));
        Open(boss.m_button, boss.m_text, "boss_challenge_unlock",
            ExtraDefine.Int.Game_AfterTutorial_BossChallenge_UnlockQuest,
            eMessage.QUEST_BOSS_CHALLENGE_UNLOCK_CONDITION);
        Open(special.m_button, special.m_text, "sp_challenge_unlock",
            ExtraDefine.Int.Game_AfterTutorial_SpChallenge_UnlockQuest, eMessage.QUEST_SP_CHALLENGE_UNLOCK_CONDITION);
        Open(subStoryButton, subStoryButtonText, "sub_story_unlock",
            ExtraDefine.Int.Game_AfterTutorial_SubStory_UnlockQuest, eMessage.QUEST_SUB_STORY_UNLOCK_CONDITION);
        ShowHard();
    }

    /// <summary>
    /// The island of hard quests can always be entered. It looks closed while there are no hard quests to play.
    /// </summary>
    void ShowHard()
    {
        var hard = Find(eQuestCategory.StoryHard);
        (hard.m_button as ExpandButton)?.SetGrayout(
            !QuestDataBase.Instance.GetQuest(eQuestCategory.StoryHard).Any());
        hard.m_text?.Text = eMessage.CHAPTER_CLEAR_UNLOCK_CONDITION.OpenedBy(
            QuestDataBase.Instance.FindOpener(eQuestCategory.StoryHard));
    }

    static void Open(Button button, TextLabel? text, string guide, ExtraDefine.Int unlockQuest, eMessage condition)
    {
        int quest = ExtraDefine.GetDefineData(unlockQuest);
        Open(button, text, TutorialManager.Instance.QuestUnlockTutorial(guide, quest), condition.OpenedBy(quest));
    }

    static void Open(Button button, TextLabel? text, bool isOpen, string condition)
    {
        button.AllowUnless(isOpen ? null : condition);
        text?.Text = condition;
    }

    void TutorialStepAction() => TutorialManager.Instance.PointOnWayToQuest(Find(eQuestCategory.StoryNormal).m_button,
        eMessage.TUTORIAL_QUEST_4_ENTRANCE, eMessage.TUTORIAL_QUEST_5_ENTRANCE);

    EntranceButton Find(eQuestCategory category) => m_status.First(entry => entry.m_category == category);
}
