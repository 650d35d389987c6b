/*
 * Ties each way a run can end to the prefab of its result page, through one fixed table that the
 * extension method reads.
 */
namespace kvo.client.battle;

/// <summary>How a run ended, as its result is shown.</summary>
public enum eResultPagePrefabData
{
    None = 0,
    Victory = 2,
    Defeat = 3,
    Delegate = 4,
    Summary = 5,
    EndlessVictory = 6,
    TrainingEventVictory = 7,
}

public static class cResultPagePrefabDataExpand
{
    static readonly Dictionary<eResultPagePrefabData, string> Paths = new()
    {
        [eResultPagePrefabData.Victory] = "UI/Result/Result_Victory.prefab",
        [eResultPagePrefabData.Defeat] = "UI/Result/Result_Defeat.prefab",
        [eResultPagePrefabData.Delegate] = "UI/Result/Result_Summary_skip.prefab",
        [eResultPagePrefabData.Summary] = "UI/Result/Result_Summary.prefab",
        [eResultPagePrefabData.EndlessVictory] = "UI/Result/Result_EndlessVictory.prefab",
        [eResultPagePrefabData.TrainingEventVictory] = "UI/Result/Result_TrainingEventVictory.prefab",
    };

    /// <summary>
    /// None has no row in the table, so it gives an empty path instead of an exception, as does any
    /// value added without one.
    /// </summary>
    public static string GetPrefabPath(this eResultPagePrefabData type) => Paths.GetValueOrDefault(type, "");
}
