namespace kvo.battle;

/// <summary>A unit that waits to be sent.</summary>
/// <param name="index">The number that commands use for it.</param>
public sealed class CharacterStandbyData(GameSystem battle, PlayerData characterData, int index)
{
    public PlayerData Data => characterData;
    public int Index => index;

    /// <summary>The steps until it can be sent.</summary>
    public int StandbyCount { get; set; } = characterData.Standby;

    /// <summary>The present price, with everything that changes it.</summary>
    public int SummonCost => battle.SortieCostManager.ConvertCost(characterData.Cost, characterData);

    /// <summary>Whether the player can send it now, if there is a place for it.</summary>
    public bool IsReady() =>
        StandbyCount < 1
        && SummonCost <= battle.SortieCostManager.Point
        && battle.SortieCount >= characterData.SortieCount
        && characterData.WithinSimultaneous
        && !battle.PlayerManager.GetTargetStandbyPlayerController(characterData.IsAddBattleMember)
            .CheckSummonRestrict(characterData);

    internal void UpdateStandbyTime()
    {
        if (StandbyCount > 0) StandbyCount--;
    }

    /// <summary>Takes one from the stock. True when it was the last.</summary>
    internal bool ReduceAndCheckExhaustTheStock()
    {
        if (characterData is TokenData token) StandbyCount = token.Interval;
        return characterData.ReduceAndCheckExhaustTheStock();
    }
}
