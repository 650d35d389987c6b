namespace kvo.client.battle;

/// <summary>What belongs to each phase of a battle: animations, banner and result page.</summary>
public static class cGamePhaseExpand
{
    /// <summary>The state that the animators of header and footer take in this phase.</summary>
    public static string GetAnimationName(this eGamePhase phase) => phase switch
    {
        eGamePhase.Start => "In",
        eGamePhase.Victory => "WinOut",
        eGamePhase.Defeat => "DefeatOut",
        _ => "",
    };

    /// <summary>The banner that is shown over the field in this phase.</summary>
    public static eBattleMotionData GetPhaseAction(this eGamePhase phase) => phase switch
    {
        eGamePhase.Start => eBattleMotionData.Start,
        eGamePhase.Victory => eBattleMotionData.Win,
        eGamePhase.Defeat => eBattleMotionData.Lose,
        _ => eBattleMotionData.None,
    };

    /// <summary>The kind of result page for a quest that ended in this phase.</summary>
    public static eResultPagePrefabData GetResultType(this eGamePhase phase, QuestData quest) => phase switch
    {
        eGamePhase.Victory => quest.IsEndless ? eResultPagePrefabData.EndlessVictory
            : quest.IsTrainingEvent ? eResultPagePrefabData.TrainingEventVictory : eResultPagePrefabData.Victory,
        eGamePhase.Defeat => eResultPagePrefabData.Defeat,
        eGamePhase.Result => eResultPagePrefabData.Delegate,
        _ => eResultPagePrefabData.None,
    };

    /// <summary>The quest's result as the server expects it.</summary>
    public static string GetResultState(this eGamePhase phase) => phase switch
    {
        eGamePhase.Victory => "COMPLETE",
        eGamePhase.Defeat => "FAILURE",
        _ => "",
    };
}
