namespace kvo.client.player;

/// <summary>A panel of missions for those who have just begun. The next one opens when it is complete.</summary>
/// <param name="Id">The page of its missions.</param>
/// <param name="CompletionId">The page of the one mission that asks for all the others.</param>
/// <param name="ShownKey">Where the player's preferences say that he has seen its end.</param>
public sealed record BeginnerPanel(int Id, int CompletionId, string ShownKey)
{
    public static readonly BeginnerPanel[] All =
    [
        new(15, 16, "displayed_panel_first"), new(17, 18, "displayed_panel_second"),
        new(19, 20, "displayed_panel_third"),
    ];

    public static bool IsOpen(MissionState missions) => Of(missions).Any(static mission => !mission.IsReceived);

    /// <summary>Whether a reward waits on the present panel, or, in the tutorial, on any.</summary>
    public static bool HasReward(MissionState missions, bool isTutorialOver)
    {
        MissionItemState[] achieved = [.. Of(missions).Where(static mission => mission.IsAchieved)];
        if (achieved.Length == 0 || !isTutorialOver) return achieved.Length > 0;

        int panel = PresentPanel(missions).Id;
        return Array.Exists(achieved, mission => mission.MissionData!.IsMathCategoryCollective(panel));
    }

    /// <summary>Finds the first panel whose last reward still waits to be received, or else the last panel.</summary>
    static BeginnerPanel PresentPanel(MissionState missions) =>
        Array.Find(All, panel => panel == All[^1] || Of(missions).Any(mission =>
            mission.MissionData!.IsMathCategoryCollective(panel.CompletionId) && !mission.IsReceived))!;

    static IEnumerable<MissionItemState> Of(MissionState missions) =>
        missions.MissionStates.Where(static mission => mission.IsOfBeginnerPanel);
}
