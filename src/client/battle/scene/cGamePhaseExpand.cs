namespace kvo.client.battle;

/// <summary>What goes with a phase of a battle.</summary>
public static class cGamePhaseExpand
{
    /// <summary>The state of the animators of header and footer.</summary>
    public static string GetAnimationName(this eGamePhase phase) => phase switch
    {
        eGamePhase.Start => "In",
        eGamePhase.Victory => "WinOut",
        eGamePhase.Defeat => "DefeatOut",
        _ => "",
    };

    /// <summary>The banner over the field.</summary>
    public static eBattleMotionData GetPhaseAction(this eGamePhase phase) => phase switch
    {
        eGamePhase.Start => eBattleMotionData.Start,
        eGamePhase.Victory => eBattleMotionData.Win,
        eGamePhase.Defeat => eBattleMotionData.Lose,
        _ => eBattleMotionData.None,
    };

    /// <summary>What the result of such a quest looks like.</summary>
    public static eResultPagePrefabData GetResultType(this eGamePhase phase, QuestData quest) => phase switch
    {
        eGamePhase.Victory => quest.IsEndless ? eResultPagePrefabData.EndlessVictory
            : quest.IsTrainingEvent ? eResultPagePrefabData.TrainingEventVictory : eResultPagePrefabData.Victory,
        eGamePhase.Defeat => eResultPagePrefabData.Defeat,
        eGamePhase.Result => eResultPagePrefabData.Delegate,
        _ => eResultPagePrefabData.None,
    };

    /// <summary>As the server is told the end of a quest.</summary>
    public static string GetResultState(this eGamePhase phase) => phase switch
    {
        eGamePhase.Victory => "COMPLETE",
        eGamePhase.Defeat => "FAILURE",
        _ => "",
    };
}
