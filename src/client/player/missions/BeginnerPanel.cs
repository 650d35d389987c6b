namespace kvo.client.player;

/// <summary>A panel of missions for new players. The next one opens when this one is complete.</summary>
/// <param name="Id">The number of the page with its missions.</param>
/// <param name="CompletionId">The page of the last mission, which requires all others.</param>
/// <param name="ShownKey">The name of the preference that remembers whether the end of this panel was shown.</param>
public sealed record BeginnerPanel(int Id, int CompletionId, string ShownKey)
{
    public static readonly BeginnerPanel[] All =
    [
        new(15, 16, "displayed_panel_first"), new(17, 18, "displayed_panel_second"),
        new(19, 20, "displayed_panel_third"),
    ];

    public static bool IsOpen(MissionState missions) => Of(missions).Any(static mission => !mission.IsReceived);

    /// <summary>Whether a reward can be received on the present panel; during the tutorial, on any panel.</summary>
    public static bool HasReward(MissionState missions, bool isTutorialOver)
    {
        MissionItemState[] achieved = [.. Of(missions).Where(static mission => mission.IsAchieved)];
        if (achieved.Length == 0 || !isTutorialOver) return achieved.Length > 0;

        int panel = PresentPanel(missions).Id;
        return Array.Exists(achieved, mission => mission.MissionData!.IsMathCategoryCollective(panel));
    }

    /// <summary>The first panel whose last reward hasn't been received yet, or else the last panel.</summary>
    static BeginnerPanel PresentPanel(MissionState missions) =>
        Array.Find(All, panel => panel == All[^1] || Of(missions).Any(mission =>
            mission.MissionData!.IsMathCategoryCollective(panel.CompletionId) && !mission.IsReceived))!;

    static IEnumerable<MissionItemState> Of(MissionState missions) =>
        missions.MissionStates.Where(static mission => mission.IsOfBeginnerPanel);
}
