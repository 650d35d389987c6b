/*
 * Shows the missions of one panel at a time and lets the player receive their rewards.
 * LoadMissions fills m_missions, from which the page answers its questions about panels, and
 * ShowPanel builds the list, the cover and the button from them. After a receipt both run again in
 * this order. A panel's progress is judged by a single completion mission, found under its
 * CompletionId and not listed among the panel's rows.
 */
namespace kvo.client.events;

/// <summary>
/// Three panels of missions for new players. Each tab shows the reward of the whole panel. A panel stays covered until
/// the ones before it are complete.
/// </summary>
public sealed partial class HomeWindowPageBeginnerPanelMission : WindowCreatePage
{
    /// <summary>The reward of a panel on its tab.</summary>
    public sealed class TabIconData
    {
        public cToggleButton Toggle = null!;
        public cIconBase m_TabIconBase = null!;
        public TextLabel m_CountText = null!;
        public SceneObject m_Received = null!;

        /// <summary>
        /// Shown while a reward of this panel can be received, which may happen after the next panel has opened.
        /// </summary>
        public SceneObject m_waiting = null!;
        public ImageView m_bud = null!;
    }

    /// <summary>In the order of the panels.</summary>
    [Template] TabIconData[] m_TabIconData = [];
    [Template] cToggleButtonGroup m_MissionToggleGroup = null!;
    [Template] TextLabel m_DescriptionText = null!;
    [Template] Button m_AllPresentButton = null!;
    [Template] cPoolingScroll m_RecycleScroll = null!;
    [Template] cBeginnerPanelMissionListContent m_ContentPrefab = null!;
    [Template] Vector2 m_nodeSize;
    [Template] SceneObject m_Cover = null!;
    [Template] TextLabel m_CoverText = null!;
    [Template] ImageView m_coverBud = null!;

    static readonly eMessage[] CoverTexts =
        [eMessage.NONE, eMessage.BEGINNER_PANEL_MISSION_2, eMessage.BEGINNER_PANEL_MISSION_3];

    /// <summary>
    /// The released missions of all panels, completion missions included. m_currentMissions is the
    /// part that the list shows for m_panel, without the completion mission.
    /// </summary>
    cMissionUIData[] m_missions = [];
    cMissionUIData[] m_currentMissions = [];
    BeginnerPanel m_panel = BeginnerPanel.All[0];

    public void OnClose() => Close();

    public void OnAllReceive() => Receive(AllOf(m_panel));

    void Setup()
    {
        m_DescriptionText.Text = cMessageExpand.GetText(eMessage.BEGINNER_PANEL_MISSION_DESCRIPTION);
        // The toggles report the id of a panel, not its index, so the panel is looked up by id.
        m_MissionToggleGroup.SetPressEvent(id => ShowPanel(Array.Find(BeginnerPanel.All, panel => panel.Id == id)!));
        // Tabs and panels are matched by index, so the template may not have more tabs than there
        // are panels.
        for (int i = 0; i < m_TabIconData.Length; i++)
            m_MissionToggleGroup.Add(m_TabIconData[i].Toggle, BeginnerPanel.All[i].Id);
        PrepareRows();
        LoadMissions();
        // Starts with the first panel in progress, or with the last panel if none is. If the first
        // is complete and the second isn't, the second is shown.
        ShowPanel(Array.Find(BeginnerPanel.All, IsInProgress) ?? BeginnerPanel.All[^1]);
        AddStartOpenFunction(CelebrateCompletePanels);
    }

    void PrepareRows() => m_RecycleScroll.CopyCells(
        m_ContentPrefab, static (cBeginnerPanelMissionListContent row, cMissionListNode node) => row.Setup(node), row =>
        {
            row.OnReceiveAction = ReceiveOne;
            row.OnChallengeAction = mission =>
            {
                // The page closes only if Go returns true; otherwise the player stays on the list.
                if (MissionWay.Go(mission)) Close();
            };
        });

    void LoadMissions()
    {
        // This has to be assigned before the tabs are filled, because CompletionOf and HasReward
        // read m_missions.
        m_missions = [.. cMissionUIData.All().Where(static mission =>
            mission.MissionData.Category == (int)eMissionType.BeginnerPanel && mission.MissionData.IsReleased)];
        foreach (var (tab, panel) in m_TabIconData.Zip(BeginnerPanel.All))
        {
            ShowReward(tab, CompletionOf(panel));
            tab.m_waiting.IsActive = HasReward(panel);
        }
    }

    /// <summary>
    /// Without a completion mission, or without a reward that has a category, the icon is hidden
    /// and the count is 0. Otherwise the first reward with a category stands for the whole panel.
    /// </summary>
    static void ShowReward(TabIconData tab, cMissionUIData? end)
    {
        tab.m_Received.IsActive = end is { Status: MissionStatus.Received };
        var reward = end?.MissionData.Rewards.FirstOrDefault(static reward => !string.IsNullOrEmpty(reward.Category));
        var icon = reward == null ? null : cWalletManager.Instance.CreateIconData(reward);
        tab.m_TabIconBase.Object.IsActive = icon != null;
        if (icon != null) tab.m_TabIconBase.Setup(icon);
        cTextUtl.SetText(tab.m_CountText, reward?.Count ?? 0);
    }

    void ShowPanel(BeginnerPanel panel)
    {
        m_panel = panel;
        m_currentMissions = [.. PageOf(panel.Id)];
        m_MissionToggleGroup.Select(panel.Id);
        m_RecycleScroll.Setup(m_currentMissions.Select(mission => new cMissionListNode(mission, m_nodeSize)));

        bool isOpen = IsOpen(panel);
        m_Cover.IsActive = !isOpen;
        if (!isOpen)
        {
            // The first panel has none before it and so is open, which is why the entry for index
            // 0 is never displayed. The second panel, index 1, gets BEGINNER_PANEL_MISSION_2.
            m_CoverText.Text = cMessageExpand.GetText(CoverTexts[NumberOf(panel)]);
            m_coverBud.Sprite = m_TabIconData[NumberOf(panel)].m_bud.Sprite;
        }
        // Null allows the button. An open panel with nothing to receive gives REWARD_NONE_READY,
        // and a covered panel gives the same text as its cover.
        m_AllPresentButton.AllowUnless(
            HasReward(panel) ? null : isOpen ? eMessage.REWARD_NONE_READY : CoverTexts[NumberOf(panel)]);
    }

    static int NumberOf(BeginnerPanel panel) => Array.IndexOf(BeginnerPanel.All, panel);

    /// <summary>Whether all panels before this one are complete.</summary>
    bool IsOpen(BeginnerPanel panel) => !Array.Exists(BeginnerPanel.All[..NumberOf(panel)], IsInProgress);

    /// <summary>
    /// A covered panel counts as having no reward, even if some of its missions are achieved
    /// already.
    /// </summary>
    bool HasReward(BeginnerPanel panel) =>
        IsOpen(panel) && AllOf(panel).Any(static mission => mission.IsAchieved);

    /// <summary>
    /// A panel without a completion mission isn't in progress, so it doesn't keep later panels
    /// covered. CelebrateCompletePanels treats that case differently and stops there.
    /// </summary>
    bool IsInProgress(BeginnerPanel panel) => CompletionOf(panel) is { IsInProgress: true };

    cMissionUIData? CompletionOf(BeginnerPanel panel) => PageOf(panel.CompletionId).FirstOrDefault();

    IEnumerable<cMissionUIData> AllOf(BeginnerPanel panel) => PageOf(panel.Id).Concat(PageOf(panel.CompletionId));

    IEnumerable<cMissionUIData> PageOf(int id) =>
        m_missions.Where(mission => mission.MissionData.IsMathCategoryCollective(id));

    /// <summary>
    /// Receives the reward of a mission. The last mission of a panel also brings the reward of the whole panel.
    /// </summary>
    void ReceiveOne(int missionId)
    {
        // True if the list has no mission in progress and exactly one waiting for receipt. With
        // two received and one achieved, the whole panel is received, including the completion
        // mission if that is achieved; with two achieved, only the chosen one is.
        bool isLast = !Array.Exists(m_currentMissions, static mission => mission.IsInProgress)
            && m_currentMissions.Count(static mission => mission.IsAchieved) == 1;
        if (isLast) OnAllReceive();
        else Receive(m_currentMissions.Where(mission => mission.MissionData.id == missionId));
    }

    void Receive(IEnumerable<cMissionUIData> missions)
    {
        // Callers may pass missions in any state, since only achieved ones are sent. If none is
        // left, the server isn't asked.
        int[] achieved = [.. missions.Where(static mission => mission.IsAchieved)
            .Select(static mission => mission.MissionData.id)];
        if (achieved.Length == 0) return;

        MissionReceipt.Receive(achieved, _ =>
        {
            // The page may have been closed while the request was under way; then there is nothing
            // to redraw.
            if (!IsAlive) return;

            LoadMissions();
            ShowPanel(m_panel);
        });
    }

    /// <summary>Celebrates each complete panel once.</summary>
    void CelebrateCompletePanels()
    {
        var prefs = UserData.Instance.BeginnerPanelMissionPrefs;
        bool isNew = false;
        // Goes through the panels in order, skips those already celebrated and stops at the first
        // that isn't complete. If the first was celebrated before, the second is complete and the
        // third is in progress, only the second is marked.
        foreach (var panel in BeginnerPanel.All.Where(panel => !prefs.IsDisplayed(panel.ShownKey)))
        {
            if (CompletionOf(panel) is null or { IsInProgress: true }) break;

            prefs.UpdateDisplayed(panel.ShownKey, true);
            isNew = true;
        }
        if (!isNew) return;

        ServerAccessManager.Instance.UpdatePrefs(prefs, null, null);
        // Plays once, however many panels were marked in the loop.
        HomeWindowPageBeginnerCompleteEffect.Play();
    }
}
