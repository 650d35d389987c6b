namespace kvo.client.player;

/// <summary>The menus that can be chosen for a quest of a training event.</summary>
/// <param name="MaxRank">The highest rank that the player has beaten.</param>
/// <param name="RewardEventPoint">The points for one victory.</param>
public sealed record TrainingEventDetailViewData(int QuestId, int MaxRank, long RewardEventPoint,
    IReadOnlyList<TrainingEventDetailViewData.Menu> Menus)
{
    /// <param name="Group">Only one menu of each group can be chosen.</param>
    /// <param name="UnlockDescription">The menu that unlocks this one; empty for none.</param>
    /// <param name="Icon">The name of its picture.</param>
    public sealed record Menu(int Id, int Rank, int Group, bool Locked, string Name, string Description,
        string UnlockDescription, string Icon);
}
