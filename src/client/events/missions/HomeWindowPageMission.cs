namespace kvo.client.events;

/// <summary>
/// The missions of the home by kind, and those of festivals by page.
/// <para><c>.Tabs.cs</c> holds tabs and pages.</para>
/// </summary>
public sealed partial class HomeWindowPageMission : WindowCreatePage
{
    /// <summary>A list, with the row that is copied for each mission.</summary>
    public sealed class CategoryScroll
    {
        public SceneObject ScrollRoot = null!;
        public cPoolingScroll RecycleScroll = null!;
        public cMissionListContent ContentPrefab = null!;
    }

    [Template] CategoryScroll m_commonMissionScroll = null!;
    [Template] CategoryScroll m_eventMissionScroll = null!;
    [Template] StandingPicture m_unitStandingPicture = null!;
    [Template] Vector2 m_nodeSize;
    [Template] Button m_allPresentButton = null!;

    cMissionUIData[] m_missions = [];

    /// <summary>The missions of the selected tab.</summary>
    cMissionUIData[] m_currentMissions = [];

    /// <param name="eventId">The festival that is shown first; null for the daily missions.</param>
    public void Setup(int? eventId)
    {
        PrepareTabs();
        Prepare(m_commonMissionScroll);
        Prepare(m_eventMissionScroll);
        m_missions = [.. cMissionUIData.All()];
        if (eventId is { } id) ShowEvent(id);
        else ShowTab(eMissionType.Daily);
        AddOnEnableFunction(ShowProgress);
        AddStartOpenFunction(() => m_unitStandingPicture.Show(Guide.ResourceId));
    }

    public void OnAllReceive() => Receive(FindReceivableMissionIds(m_currentMissions, isAll: true));

    void Receive(IReadOnlyCollection<int> missionIds)
    {
        if (missionIds.Count > 0) MissionReceipt.Receive(missionIds, AfterReceipt);
    }

    /// <summary>
    /// Updates the list when the player has achieved something on a page above this one, such as that of the friends.
    /// </summary>
    void ShowProgress()
    {
        cMissionUIData[] present = [.. cMissionUIData.All()];
        if (present.SequenceEqual(m_missions)) return;

        m_missions = present;
        ShowTab(m_MissionType);
    }

    void AfterReceipt(cMissionData[] received)
    {
        if (!IsAlive) return;

        m_missions = [.. cMissionUIData.All()];
        ShowTab(m_MissionType);
        if (Array.Find(received, static mission => mission.IsPlayRewardStory) is { } mission) PlayRewardStory(mission);
    }

    static void PlayRewardStory(cMissionData mission)
    {
        if (StoryDataBase.Instance.FindStoryGroup(cDataUtl.ToInt(mission.add_action_value),
            (eStoryCategory)cDataUtl.ToInt(mission.add_action_key)) is { } story)
            StoryDataBase.PreparationStoryPlay(story.Head, [story]);
    }

    void Prepare(CategoryScroll scroll) => scroll.RecycleScroll.CopyCells(
        scroll.ContentPrefab, static (cMissionListContent row, cMissionListNode node) => row.Setup(node), row =>
        {
            row.OnReceiveAction = id => Receive([id]);
            row.OnChallengeAction = static mission => UnlessNewDay(() => MissionWay.Go(mission));
        });

    /// <summary>Shows the missions. Those whose reward can be received come first.</summary>
    void ShowList(CategoryScroll scroll)
    {
        m_commonMissionScroll.ScrollRoot.IsActive = scroll == m_commonMissionScroll;
        m_eventMissionScroll.ScrollRoot.IsActive = scroll == m_eventMissionScroll;
        scroll.RecycleScroll.Setup(m_currentMissions
            .OrderBy(static mission => mission.Status switch
            {
                MissionStatus.Achieved => 0,
                MissionStatus.InProgress => 1,
                _ => 2,
            })
            .ThenBy(static mission => mission.MissionData.SortPriority).ThenBy(static mission => mission.MissionData.id)
            .Select(mission => new cMissionListNode(mission, m_nodeSize)));
        scroll.RecycleScroll.SetScrollPos(0f, 1f);
        scroll.RecycleScroll.ForceUpdateNode();
        m_allPresentButton.AllowUnless(FindReceivableMissionIds(m_currentMissions, isAll: true).Count > 0 ? null
            : FindReceivableMissionIds(m_currentMissions, isAll: false).Count > 0
                ? eMessage.MISSION_STORY_ALONE : eMessage.REWARD_NONE_READY);
    }

    /// <param name="isAll">Whether several rewards are received together. Missions with a story are left out then,
    /// because each story follows its own reward.</param>
    static List<int> FindReceivableMissionIds(IEnumerable<cMissionUIData> missions, bool isAll) =>
        [.. missions.Where(mission => mission.IsAchieved && !(isAll && mission.MissionData.IsPlayRewardStory))
            .Select(static mission => mission.MissionData.id)];
}
