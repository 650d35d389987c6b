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

        public int Id { get; init; }
        public eQuestCategory QuestCategory { get; }
        public bool RedirectToDeck { get; set; }
        public bool ShowDetail { get; set; }
    }

    public override void ActSubFunction(WindowStateManager.SceneStateCmd command) =>
        ShowQuestView(command as StateCmd ?? new StateCmd(eQuestCategory.None));

    public override void ActSetActiveUI(bool active) => Object.IsActive = active;

    /// <summary>
    /// Whether a quest on the screen can still be played. If it has ended meanwhile, the player is told, and then sees
    /// the quests that are open now.
    /// </summary>
    public static bool IsStillOpen(QuestData quest) => QuestCondition.IsOpen(quest, () =>
        SceneChanger.Instance.GetNowScene().ChangeState(new StateCmd(quest.Id, redirectToDeck: false)));

    /// <summary>
    /// Opens the page that a command wants. The rest of the command counts only there: on all later pages the player
    /// chooses again.
    /// </summary>
    void ShowQuestView(StateCmd wanted)
    {
        var category = wanted.QuestCategory;
        var quest = FindOpenQuest(category != eQuestCategory.None && wanted.Id == 0
            ? cSaveUtl.Load(cSaveUtl.SaveKind.SelectQuest, 0) : wanted.Id);
        if (category == eQuestCategory.None) category = quest?.Category ?? eQuestCategory.None;
        else quest = FindInCategory(category, quest);

        var type = category.GetStateType();
        if (type == eQuestStateType.Entrance) SelectEntrance(wanted.Option);
        else
            SelectQuestMenu(type, page =>
            {
                page.SetCategory(category);
                page.SetTag(wanted.Option ?? "");
                page.Setup(quest?.Chapter ?? 0, quest?.Id ?? 0, Header);
                GoOn(page, wanted, quest?.Id ?? 0);
            });
    }

    /// <summary>The quest selected in a category: the last one, or else the first of the last chapter.</summary>
    static QuestData? FindInCategory(eQuestCategory category, QuestData? last)
    {
        var quests = QuestDataBase.Instance;
        // Old festivals have an island of their own.
        int[] chapters = [.. quests.GetCategoryQuestChapterData(category).Select(static chapter => chapter.id)
            .Where(static chapter => !EventDataBase.Instance.IsChapterOfPermanentEvent(chapter))];
        if (last?.Category == category && chapters.Contains(last.Chapter)) return last;

        // The list of bosses begins with those who are still to beat, unless the last battle was with another one.
        return category == eQuestCategory.BossChallenge ? null
            : quests.GetQuestFromChapter(category, chapters.LastOrDefault()).FirstOrDefault();
    }

    /// <summary>Shows a page that lists no single quests.</summary>
    void ChangeMainState(eQuestStateType type)
    {
        if (type == eQuestStateType.Entrance) SelectEntrance(tag: null);
        else SelectQuestMenu(type);
    }

    /// <param name="tag">The festival to which a banner should have led; null for none.</param>
    void SelectEntrance(string? tag) => CreatePage<cQuestStatePageEntrance>(eQuestStateType.Entrance, page =>
    {
        // Here the player chooses a quest anew, and no longer for the equipment of a unit.
        UserData.Instance.ResetUnitEquipTransQuest();
        page.SetSelectPanelEvent(category => ShowQuestView(new StateCmd(category) { Id = TutorialQuest() }));
        page.SetSelectSubStoryEvent(() => ChangeMainState(eQuestStateType.SubStory));
        foreach (var banners in page.Object.GetAllBelow<EventBannerArea>()) banners.Setup(m_stateManager);
        // The banner that has led here may be older than the end of its festival, or the player can't enter it yet.
        if (EventDataBase.Instance.FindEventData(festival => festival.tag == tag) is { } closed)
            page.AddFinishOpenFunction(() =>
            {
                if (closed.IsReleased) cToastTypeExpand.SayFailure(closed.UnlockCondition().Replace("\n", ""));
                else WindowPopupPage.Tell(eMessage.TERM_IS_ALREADY_END);
            });
        ActChangeMainState(page, eQuestStateType.Entrance.GetHierarchy(), isBackToHome: true,
            WindowPageManager.Adjunct.BackAndHeaderTitle);
    });

    void SelectQuestMenu(eQuestStateType type, Action<cQuestStatePageBase>? setup = null) =>
        CreatePage<cQuestStatePageBase>(type, page =>
        {
            setup?.Invoke(page);
            page.SetupStateManager(m_stateManager);
            page.SetHideBehind(true);
            page.SetBackAction(() =>
            {
                var previous = page.GetQuestStateOnBackAction();
                // The side stories are still open below a festival that was chosen there. If they opened again, the
                // page below them would flash up first.
                if (previous == eQuestStateType.SubStory
                    && WindowPageManager.Instance.IsOpened(typeof(cQuestStatePageSubStory)))
                    page.Close();
                else ChangeMainState(previous);
                return true;
            });
            WindowPageManager.Instance.OpenPage(page, type.GetHierarchy(), WindowPageManager.Adjunct.BackAndHeaderTitle,
                WindowPageController.ParentType.State, immediately: false);
        });

    /// <summary>
    /// Continues with what the command asks for, or with the quest for which the player left a unit's page.
    /// </summary>
    static void GoOn(cQuestStatePageBase page, StateCmd wanted, int questId)
    {
        UserData.Instance.ForgetUnitEquipTransQuestUnless(questId);
        if (wanted.RedirectToDeck) page.AddStartOpenFunction(() => page.JumpToDeck(0));
        else if (wanted.ShowDetail || UserData.Instance.IsUnitEquipTransQuest(questId))
            page.AddStartOpenFunction(() => page.OpenDetail(0));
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
