namespace kvo.client.quest;

/// <summary>
/// The quest screens of the home. A command names a quest or a category of quests. If that isn't open yet, the nearest
/// open page is shown.
/// </summary>
public sealed class QuestStateController : WindowStateController
{
    public sealed class StateCmd : WindowStateManager.SceneStateCmd
    {
        public StateCmd(int id, bool redirectToDeck) : base(eHomeStateData.Quest)
        {
            Id = id;
            RedirectToDeck = redirectToDeck;
        }

        public StateCmd(eQuestCategory questCategory) : base(eHomeStateData.Quest) => QuestCategory = questCategory;

        public int Id { get; }
        public eQuestCategory QuestCategory { get; }

        // Both happen only once, on the first page that the command opens.
        public bool RedirectToDeck { get; set; }
        public bool ShowDetail { get; set; }
    }

    StateCmd? m_stateCmd;
    eQuestCategory m_selectCategory;
    int m_selectChapter;
    int m_selectQuestId;

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command)
    {
        m_stateCmd = command as StateCmd;
        ShowQuestView(m_stateCmd?.QuestCategory ?? eQuestCategory.None, m_stateCmd?.Id ?? 0);
    }

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;

    /// <summary>
    /// Whether a quest on the screen can still be played. If it has ended meanwhile, the player is told, and then sees
    /// the quests that are open now.
    /// </summary>
    public static bool IsStillOpen(QuestData quest)
    {
        if (quest.IsWithinPlayableTerm) return true;

        WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END, () =>
            SceneChanger.Instance.GetNowScene().ChangeState(new StateCmd(quest.Id, redirectToDeck: false)));
        return false;
    }

    /// <param name="category">None for the category of the quest.</param>
    /// <param name="questId">If a category is given, 0 stands for the last quest that the player played.</param>
    void ShowQuestView(eQuestCategory category, int questId)
    {
        if (category != eQuestCategory.None && questId == 0)
            questId = cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0);
        var quest = FindOpenQuest(questId);
        if (category == eQuestCategory.None)
        {
            if (quest == null) ChangeMainState(eQuestStateType.Entrance);
            else ShowChapter(quest.Category, quest.Chapter, quest.Id);
            return;
        }
        var quests = QuestDataBase.Instance;
        // Old festivals have an island of their own.
        int[] chapters = [.. quests.GetCategoryQuestChapterData(category).Select(static chapter => chapter.id)
            .Where(static chapter => !EventDataBase.Instance.IsChapterOfPermanentEvent(chapter))];
        // The list of bosses begins with those who are still to beat, unless the last battle was with another one.
        if (quest?.Category != category || !chapters.Contains(quest.Chapter))
            quest = category == eQuestCategory.BossChallenge ? null
                : quests.GetQuestFromChapter(category, chapters.LastOrDefault()).FirstOrDefault();
        ShowChapter(category, quest?.Chapter ?? 0, quest?.Id ?? 0);
    }

    void ShowChapter(eQuestCategory category, int chapter, int questId)
    {
        (m_selectCategory, m_selectChapter, m_selectQuestId) = (category, chapter, questId);
        ChangeMainState(category.GetStateType());
    }

    void ChangeMainState(eQuestStateType type)
    {
        if (type == eQuestStateType.Entrance) SelectEntrance();
        else SelectQuestMenu(type);
    }

    void SelectEntrance() => CreatePage<cQuestStatePageEntrance>(eQuestStateType.Entrance, page =>
    {
        // Here the player chooses a quest anew, and no longer for the equipment of a unit.
        UserData.Instance.ResetUnitEquipTransQuest();
        page.SetSelectPanelEvent(category => ShowQuestView(category, TutorialQuest()));
        page.SetSelectSubStoryEvent(() => ChangeMainState(eQuestStateType.SubStory));
        foreach (var banners in page.Object.GetAllBelow<EventBannerArea>()) banners.Setup(m_stateManager);
        // The banner that has led here may be older than the end of its festival, or the player can't enter it yet.
        string tag = TakeTag();
        if (EventDataBase.Instance.FindEventData(festival => festival.tag == tag) is { } closed)
            page.AddFinishOpenFunction(() =>
            {
                if (closed.IsReleased) cToastTypeExpand.SayFailure(closed.UnlockCondition().Replace("\n", ""));
                else WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END);
            });
        ActChangeMainState(page, eQuestStateType.Entrance.GetHierarchy(), isBackToHome: true,
            WindowPageManager.Adjunct.BackAndHeaderTitle);
    });

    void SelectQuestMenu(eQuestStateType type) => CreatePage<cQuestStatePageBase>(type, page =>
    {
        page.SetCategory(m_selectCategory);
        if (type == eQuestStateType.Event) page.SetTag(TakeTag());
        page.Setup(m_selectChapter, m_selectQuestId, Header);
        page.SetupStateManager(m_stateManager);
        page.SetHideBehind(true);
        page.SetBackAction(() =>
        {
            ChangeMainState(page.GetQuestStateOnBackAction());
            return true;
        });
        WindowPageManager.Instance.OpenPage(page, type.GetHierarchy(), WindowPageManager.Adjunct.BackAndHeaderTitle,
            WindowPageController.ParentType.State, immediately: false);
        GoOn(page);
    });

    /// <summary>Returns the festival that the command wants, once: players who come back later choose again.</summary>
    string TakeTag()
    {
        string tag = m_stateCmd?.Option ?? "";
        m_stateCmd?.Option = "";
        return tag;
    }

    /// <summary>
    /// Continues with what the command asks for, or with the quest for which the player left a unit's page.
    /// </summary>
    void GoOn(cQuestStatePageBase page)
    {
        UserData.Instance.ForgetUnitEquipTransQuestUnless(m_selectQuestId);
        if (m_stateCmd is { RedirectToDeck: true })
        {
            page.AddStartOpenFunction(() => page.JumpToDeck(0));
            m_stateCmd.RedirectToDeck = false;
        }
        else if (m_stateCmd is { ShowDetail: true } || UserData.Instance.IsUnitEquipTransQuest(m_selectQuestId))
        {
            page.AddStartOpenFunction(() => page.OpenDetail(0));
            m_stateCmd?.ShowDetail = false;
        }
    }

    static void CreatePage<T>(eQuestStateType type, Action<T> open) where T : WindowCreatePage =>
        WindowPageManager.Instance.CreateWindowAsync(type.GetPrefabPath(), open, ignoreIfStateChanged: true);

    /// <summary>Returns a quest whose list can be shown. After its last try that is still so.</summary>
    static QuestData? FindOpenQuest(int questId)
    {
        if (questId <= 0) return null;

        var quest = QuestDataBase.Instance.GetDataFromId(questId);
        return quest.IsUnlocked || quest is { IsWithinPlayableTerm: true, TriesLeft: <= 0 } ? quest : null;
    }

    /// <summary>The quest to which the tutorial points; 0 for none.</summary>
    static int TutorialQuest() => TutorialManager.Instance.CurrentTutorialStep switch
    {
        eTutorialStep.Trans_Quest4 => ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_Quest_4),
        eTutorialStep.Trans_Quest5 => ExtraDefine.GetDefineData(ExtraDefine.Int.Game_Tutorial_Quest_5),
        _ => 0,
    };
}
