namespace kvo.client.home;

/// <summary>Knows the panels of missions for beginners. Only the present one can light the badge.</summary>
public static class BeginnerPanel
{
    /// <summary>
    /// A panel is the present one while the mission for its completion is open; the last one has none.
    /// </summary>
    static readonly (int Completion, int Panel)[] Panels = [(16, 15), (18, 17)];
    const int LastPanel = 19;

    public static bool IsOpen(MissionState missions) => Of(missions).Any(static mission => !mission.IsReceived);

    public static bool HasReward(MissionState missions, bool isTutorialOver)
    {
        MissionItemState[] achieved = [.. Of(missions).Where(static mission => mission.IsAchieved)];
        if (achieved.Length == 0 || !isTutorialOver) return achieved.Length > 0;

        int panel = PresentPanel(missions);
        return Array.Exists(achieved, mission => mission.MissionData!.IsMathCategoryCollective(panel));
    }

    static int PresentPanel(MissionState missions)
    {
        foreach (var (completion, panel) in Panels)
            if (Of(missions)
                .Any(mission => mission.MissionData!.IsMathCategoryCollective(completion) && !mission.IsReceived))
                return panel;
        return LastPanel;
    }

    static IEnumerable<MissionItemState> Of(MissionState missions) =>
        missions.MissionStates.Where(static mission => mission.IsOfBeginnerPanel);
}
