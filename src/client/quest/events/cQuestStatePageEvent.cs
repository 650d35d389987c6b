using System.Collections;

namespace kvo.client.quest;

/// <summary>
/// The quests of one festival, in front of its own background. From old festivals the way back leads to the side
/// stories.
/// </summary>
public sealed class cQuestStatePageEvent : cQuestStatePageBase
{
    /// <summary>The festival that is shown when a command names none.</summary>
    const string WelcomeTag = "welcome_event";

    /// <summary>Holds the festival's background.</summary>
    [Template] SceneObject m_main = null!;

    /// <summary>Holds the list, and what belongs to it.</summary>
    [Template] SceneObject m_right = null!;

    /// <summary>Shown with the reason when there are no quests.</summary>
    [Template] SceneObject m_empty = null!;
    [Template] TextLabel m_emptyReason = null!;

    string m_tag = "";
    bool m_isOld;
    bool m_isTraining;

    /// <summary>The player's wish, carried out as soon as the quests are shown.</summary>
    Action? m_whenShown;

    protected override string QuestDetailPrefabName =>
        m_isTraining ? "UI/Quest/QuestDetail_TrainingEvent.prefab" : base.QuestDetailPrefabName;

    public override void SetTag(string tag) => m_tag = tag;

    public override eQuestStateType GetQuestStateOnBackAction() =>
        m_isOld ? eQuestStateType.SubStory : eQuestStateType.Entrance;

    public override void Setup(int chapterId, int questId, cHeader? header)
    {
        if (FindEvent(chapterId) is not { } festival) return;

        m_isOld = EventDataBase.Instance.IsPermanentEvent(festival.id);
        m_isTraining = EventDataBase.Instance.IsTrainingEvent(festival.id);
        if (m_isTraining) HelpId = "training_event";
        GeneralResourceLoader.Instance.StartRoutine(Load(festival, questId));
    }

    public override void JumpToDeck(int questId) => WhenShown(() => base.JumpToDeck(questId));
    public override void OpenDetail(int questId) => WhenShown(() => base.OpenDetail(questId));

    static cEventData? FindEvent(string tag) => EventDataBase.Instance.FindEventData(row => row.tag == tag);

    cEventData? FindEvent(int chapterId) => m_tag != "" ? FindEvent(m_tag)
        : chapterId != 0 ? EventDataBase.Instance.FindEventData(row => row.chapter == chapterId)
        : FindEvent(WelcomeTag);

    /// <summary>Shows the festival's scenery and its quests at once, whichever of them loads longer.</summary>
    IEnumerator Load(cEventData festival, int questId)
    {
        SceneObject? scenery = null, quests = null;
        var loadScenery = GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            $"Event/{festival.resource_id}/event_back.prefab", template => scenery = template);
        yield return GeneralResourceLoader.Instance.LoadAssetAsync<SceneObject>(
            m_isTraining ? "UI/Quest/Quest_Event_Training.prefab" : "UI/Quest/Quest_Event_Default.prefab",
            template => quests = template);
        yield return loadScenery;
        if (!IsAlive) yield break;

        if (quests != null) ShowQuests(quests.Copy(m_right), festival, questId);
        foreach (var part in scenery?.Copy(m_main).GetAllBelow<EventBackBase>(withInactive: true) ?? [])
            part.Setup(festival.id, festival.chapter);
    }

    void ShowQuests(SceneObject panel, cEventData festival, int questId)
    {
        panel.IsActive = true;
        var content = panel.Get<QuestStatePageEventContent>()!;
        content.Setup(festival.id);
        m_scrollView = content.QuestViewController;
        m_quests = [.. QuestDataBase.Instance.GetListedQuests(eQuestCategory.Event, festival.chapter)];
        // The last battle may have been at another festival. Then the newest quest is selected, because a long list
        // would hide it.
        m_selectedQuest = questId == 0 ? m_quests.LastOrDefault()
            : m_quests.Find(quest => quest.Id == questId) ?? m_quests.Find(static quest => quest.IsUnlocked);
        PlacementQuestIcon(new() { QuestDataArray = m_quests });
        m_empty.IsActive = m_quests.Count == 0;
        m_emptyReason.Text = festival.UnlockCondition();
        if (m_selectedQuest != null) m_scrollView.Select(m_selectedQuest);
        m_whenShown?.Invoke();
    }

    void WhenShown(Action action)
    {
        if (m_scrollView != null) action();
        else m_whenShown = action;
    }
}
