namespace kvo.client.player;

/// <summary>The menus that a quest of a training event offers.</summary>
/// <param name="MaxRank">The highest rank that the player has won with.</param>
/// <param name="RewardEventPoint">The points for one win.</param>
public sealed record TrainingEventDetailViewData(int QuestId, int MaxRank, long RewardEventPoint,
    IReadOnlyList<TrainingEventDetailViewData.Menu> Menus)
{
    /// <param name="Group">The group of the menu, of which only one can be chosen.</param>
    /// <param name="UnlockDescription">The menu that opens this one; empty for none.</param>
    /// <param name="Icon">The name of its dish.</param>
    public sealed record Menu(int Id, int Rank, int Group, bool Locked, string Name, string Description,
        string UnlockDescription, string Icon);
}
