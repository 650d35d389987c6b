namespace kvo.client.quest;

/// <summary>
/// Base of the pages that list quests. A tap on a quest opens its window; from there the player goes on to the deck
/// and into battle. To write such a page, fill <see cref="m_quests"/> and the list in <see cref="Setup"/>, and hand
/// the list to <see cref="PlacementQuestIcon"/>.
/// </summary>
/// <remarks><c>.Delegation.cs</c> leaves quests to the units.</remarks>
public abstract partial class cQuestStatePageBase : WindowCreatePage
{
    /// <summary>The page's list. Pages with other kinds of lists have none.</summary>
    [Template] protected QuestViewController? m_scrollView = null;

    /// <summary>Hides and shows the list, with its states "Hide" and "Show".</summary>
    [Template] protected Animator? m_animation = null;

    protected List<QuestData> m_quests = [];
    protected QuestData? m_selectedQuest;

    protected virtual string QuestDetailPrefabName => "UI/Quest/QuestDetail.prefab";

    /// <summary>
    /// Called by the controller with the category to list. Only pages for several categories need it.
    /// </summary>
    public virtual void SetCategory(eQuestCategory category) { }

    /// <summary>Called with the festival to show, before <see cref="Setup"/>.</summary>
    public virtual void SetTag(string tag) { }

    /// <param name="questId">The quest that is selected at first; 0 for none.</param>
    public virtual void Setup(int chapterId, int questId, cHeader? header) { }

    public virtual void SetupStateManager(WindowStateManager stateManager) { }

    /// <summary>The page to which back leads.</summary>
    public virtual eQuestStateType GetQuestStateOnBackAction() => eQuestStateType.Entrance;

    /// <summary>Leads to the deck at once, without the window of the quest.</summary>
    /// <param name="questId">0 for the selected quest.</param>
    public virtual void JumpToDeck(int questId)
    {
        if (Choose(questId) is { } quest) StartQuest(quest, isPlayStory: false, SetupQuestDetail);
    }

    /// <param name="questId">0 for the selected quest.</param>
    public virtual void OpenDetail(int questId)
    {
        if (Choose(questId) is { } quest) SetupQuestDetail(quest);
    }

    /// <param name="backAction">Called when the player goes back from the next page.</param>
    protected virtual void StartQuest(QuestData data, bool isPlayStory, Action<QuestData>? backAction) =>
        cQuestSortie.Open(data, isPlayStory, backAction == null ? null : () => backAction(data));

    /// <summary>Lets the arrows of the window follow the order of the page's list.</summary>
    protected virtual void QuestDetailSetting(cQuestMapDetail detail)
    {
        if (m_scrollView != null) detail.SetupShiftFunc(m_scrollView.CanShift, m_scrollView.GetShiftData);
    }

    /// <summary>Returns the row for a quest that needs another kind of row than the list has.</summary>
    protected virtual cQuestContent? GetQuestScrollCustomContent(QuestData data) => null;

    protected void SetupQuestDetail(QuestData data)
    {
        if (!QuestStateController.IsStillOpen(data)) return;

        cQuestMapDetail.Open(QuestDetailPrefabName, detail =>
        {
            detail.Setup(data, OnSortie, quest => OnDelegation(quest, detail.Refresh));
            detail.OnCloseFunc = () => !m_isPlayDelegation;
            QuestDetailSetting(detail);
        }, CanvasOrder.HomeDialogs);
    }

    protected void PlacementQuestIcon(QuestViewController.AddInfo data)
    {
        data.QuestStartAction = row => SetupQuestDetail(row.Data);
        m_scrollView?.Setup(GetQuestScrollCustomContent);
        m_scrollView?.SetData(data);
    }

    protected static void CreateUnitStandingPicture(int resourceIndex, StandingPicture? stand) =>
        stand?.Show(resourceIndex);

    void OnSortie(QuestData data, bool isPlayStory)
    {
        if (QuestStateController.IsStillOpen(data)) StartQuest(data, isPlayStory, SetupQuestDetail);
    }

    /// <summary>Selects a quest in the page's list. Null when the list doesn't have it.</summary>
    /// <param name="questId">0 for the selected quest.</param>
    protected QuestData? Choose(int questId)
    {
        var quest = questId < 1 ? m_selectedQuest : m_quests.Find(quest => quest.Id == questId);
        if (quest != null) m_scrollView?.Select(quest);
        return quest;
    }
}
