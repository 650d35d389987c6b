namespace kvo.client.player;

/// <summary>The menus that a quest of a training event offers.</summary>
/// <param name="MaxRank">The highest that the player has won with.</param>
/// <param name="RewardEventPoint">For one win.</param>
public sealed record TrainingEventDetailViewData(int QuestId, int MaxRank, long RewardEventPoint,
    IReadOnlyList<TrainingEventDetailViewData.Menu> Menus)
{
    /// <param name="Group">Of one group only one menu can be chosen.</param>
    /// <param name="UnlockDescription">The menu that opens this one; empty for none.</param>
    public sealed record Menu(int Id, int Rank, int Group, bool Locked, string Name, string Description,
        string UnlockDescription);
}
