/*
 * Chooses which missions the page lists and shows how long they last. PrepareTabs connects the
 * buttons and a timer once; after that ShowTab rebuilds the festival pages, settles the tab and
 * its attention marks, and hands over to ShowMissions, which filters m_missions into
 * m_currentMissions and fills the list. The selected tab is kept in m_MissionType, the selected
 * festival page only in its toggle group. Both must be set before ShowMissions runs, as it reads
 * them.
 */
namespace kvo.client.events;

/// <summary>The tabs, the pages of festivals, and the time that is left.</summary>
public sealed partial class HomeWindowPageMission
{
    public sealed class MissionTab
    {
        public cAttentionToggleButton ToggleButton = null!;
        public eMissionType MissionType;

        /// <summary>The place for the remaining time. Tabs without an end have none.</summary>
        public SceneObject? LimitTextRoot = null;
        public TextLabel? LimitText = null;
    }

    [Template] cToggleButtonGroup m_MissionToggleGroup = null!;
    [Template] List<MissionTab> m_missionTabs = [];
    [Template] cToggleButtonGroup m_categoryCollectiveToggleGroup = null!;

    /// <summary>Copied for each tab of an event's page.</summary>
    [Template] cAttentionToggleButton m_categoryCollectiveToggleButton = null!;

    eMissionType m_MissionType = eMissionType.Daily;

    /// <summary>
    /// Null when no tab is set up for the selected type; the time is then left out.
    /// </summary>
    MissionTab? ChosenTab => m_missionTabs.Find(tab => tab.MissionType == m_MissionType);

    void PrepareTabs()
    {
        m_categoryCollectiveToggleButton.Object.IsActive = false;
        m_MissionToggleGroup.SetPressEvent(type => UnlessNewDay(() => ShowTab((eMissionType)type)));
        foreach (var tab in m_missionTabs) m_MissionToggleGroup.Add(tab.ToggleButton, (int)tab.MissionType);
        m_categoryCollectiveToggleGroup.SetPressEvent(_ => UnlessNewDay(ShowMissions));
        // Ticks each second for as long as the page exists, so the remaining time counts down
        // without a tap.
        Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => FollowTime()).AddTo(this);
    }

    /// <summary>Leads to the new day when the page has been open since yesterday, as its missions are over.</summary>
    static void UnlessNewDay(Action action)
    {
        // When LeaveIfDateChanged returns true the action is dropped, so a tap can't work on
        // yesterday's missions.
        if (!ServerAccessManager.Instance.LeaveIfDateChanged()) action();
    }

    void FollowTime()
    {
        if (ChosenTab is not { LimitText: { } label } chosen) return;

        // When the page stays open until the next day, its missions are over.
        if (ClientTime.IsDayChangeDue) chosen.LimitTextRoot?.IsActive = false;
        else label.Text = TimeLeft();
    }

    /// <summary>Shows a tab. If there are no missions of festivals, the daily missions are shown instead.</summary>
    void ShowTab(eMissionType type)
    {
        // Comes first, because its result decides whether the event tab can be selected at all.
        bool hasEvents = SetupCategoryCollectionToggles();
        m_MissionToggleGroup.SetEnable((int)eMissionType.Event, hasEvents, eMessage.MISSION_NONE_NOW);
        m_MissionType = type == eMissionType.Event && !hasEvents ? eMissionType.Daily : type;
        m_MissionToggleGroup.Select((int)m_MissionType);
        // Missions with a story count here too, although receiving all at once leaves them out.
        foreach (var tab in m_missionTabs)
            tab.ToggleButton.SetAttention(FindReceivableMissionIds(Find(tab.MissionType), isAll: false).Count > 0);
        ShowMissions();
    }

    /// <summary>
    /// Falls back in two steps: to the daily missions if no festival has a page, and to the page
    /// that ShowTab selected if this festival has none among the tabs.
    /// </summary>
    void ShowEvent(int eventId)
    {
        ShowTab(eMissionType.Event);
        if (m_MissionType != eMissionType.Event
            || MissionDataBase.Instance.GetCategoryCollectiveDataFromEventId(eventId) is not { } page
            || !m_categoryCollectiveToggleGroup.FindAllToggleButtons().ContainsKey(page.id))
            return;

        m_categoryCollectiveToggleGroup.Select(page.id);
        ShowMissions();
    }

    void ShowMissions()
    {
        bool isEvent = m_MissionType == eMissionType.Event;
        // Set before ShowList and ShowTimeLeft, which both read it.
        m_currentMissions = [.. isEvent
            ? FindEvent(m_categoryCollectiveToggleGroup.GetSelectButtonNumber) : Find(m_MissionType)];
        ShowList(isEvent ? m_eventMissionScroll : m_commonMissionScroll);
        ShowTimeLeft();
    }

    IEnumerable<cMissionUIData> Find(eMissionType type) => m_missions.Where(mission =>
        mission.MissionData.Category == (int)type && mission.MissionData.IsReleased);

    IEnumerable<cMissionUIData> FindEvent(int collective) => Find(eMissionType.Event)
        .Where(mission => mission.MissionData.IsMathCategoryCollective(collective));

    /// <summary>Creates a tab for each mission page of the present festivals.</summary>
    /// <returns>Whether there are any.</returns>
    bool SetupCategoryCollectionToggles()
    {
        // Read before RemoveAll, so that the player's page can be selected again after the
        // rebuild.
        int chosen = m_categoryCollectiveToggleGroup.GetSelectButtonNumber;
        m_categoryCollectiveToggleGroup.RemoveAll();
        // Missions with collective 0 belong to no page, and ids without data are dropped by
        // OfType. If only such missions exist, the event tab counts as empty.
        cMissionCategoryCollectiveData[] pages = [.. Find(eMissionType.Event)
            .Select(static mission => mission.MissionData.category_collective).Where(static id => id != 0).Distinct()
            .Select(MissionDataBase.Instance.GetCategoryCollectiveData).OfType<cMissionCategoryCollectiveData>()
            .OrderByDescending(static page => page.SortPriority)];
        foreach (var page in pages) AddPage(page);
        if (pages.Length == 0) return false;

        // With pages 7 and 9 and 9 chosen, 9 stays. Once 9 is gone, the page with the highest
        // SortPriority takes its place.
        m_categoryCollectiveToggleGroup.Select(
            Array.Exists(pages, page => page.id == chosen) ? chosen : pages[0].id);
        // A single page needs no tabs, but it stays selected, because ShowMissions asks the group
        // for its number.
        m_categoryCollectiveToggleGroup.Object.IsActive = pages.Length > 1;
        return true;
    }

    void AddPage(cMissionCategoryCollectiveData page)
    {
        // The template is inactive, so its copy has to be switched on.
        var toggle = m_categoryCollectiveToggleButton.Object.Copy(m_categoryCollectiveToggleButton.Object.Parent)
            .Get<cAttentionToggleButton>()!;
        toggle.Object.IsActive = true;
        toggle.SetText(page.Title);
        toggle.SetAttention(FindReceivableMissionIds(FindEvent(page.id), isAll: false).Count > 0);
        m_categoryCollectiveToggleGroup.Add(toggle, page.id, asChild: true);
    }

    void ShowTimeLeft()
    {
        // Hides the time on all tabs first, so that none is left on the tab that was selected
        // before.
        foreach (var tab in m_missionTabs) tab.LimitTextRoot?.IsActive = false;
        if (ChosenTab is not { LimitText: { } label } chosen) return;

        label.Text = TimeLeft();
        // An empty text means that no end is known, and the place for it stays hidden.
        chosen.LimitTextRoot?.IsActive = label.Text != "";
    }

    /// <summary>
    /// Daily and weekly missions get a countdown, festivals the date of their end. That is the
    /// latest end among the listed missions; those without one are ignored, and the festival's
    /// CloseTime is used only if none has an end.
    /// </summary>
    string TimeLeft()
    {
        // Read once, so that the next beginning and the difference come from the same moment: at
        // 03:30, with a day that begins at 05:00, an hour and a half is left.
        var now = ClientTime.Now;
        return m_MissionType switch
        {
            eMissionType.Daily => ExtraDefine.GetCommonTimerText(ClientTime.GetNextBeginningOfDay(now) - now),
            eMissionType.Weekly =>
                ExtraDefine.GetCommonTimerText(ClientTime.GetNextBeginningOfWeek(now, DayOfWeek.Sunday) - now),
            eMissionType.Event => EndOfEvent()?.ToString(cMessageExpand.GetText(eMessage.MISSION_LIMIT_EVENT)) ?? "",
            _ => "",
        };
    }

    /// <summary>The end of missions that have none of their own: that of their festival.</summary>
    DateTime? EndOfEvent() =>
        m_currentMissions.Max(static mission =>
            ClientTime.TermOf(mission.MissionData.startDate, mission.MissionData.endDate).End)
            ?? (MissionDataBase.Instance.GetCategoryCollectiveData(
                m_categoryCollectiveToggleGroup.GetSelectButtonNumber) is { } page
                ? EventDataBase.Instance.GetEventData(page.event_id)?.CloseTime : null);
}
