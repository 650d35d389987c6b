namespace kvo.battle;

/// <summary>A unit that waits to be sent out.</summary>
/// <param name="index">The number by which commands call it.</param>
public sealed class CharacterStandbyData(GameSystem battle, PlayerData characterData, int index)
{
    public PlayerData Data => characterData;
    public int Index => index;

    /// <summary>Steps until it may go.</summary>
    public int StandbyCount { get; set; } = characterData.Standby;

    /// <summary>With all that makes units dearer or cheaper at the moment.</summary>
    public int SummonCost => battle.SortieCostManager.ConvertCost(characterData.Cost, characterData);

    /// <summary>The player could send it now, if there is a place for it.</summary>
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

    /// <summary>True when that was the last one.</summary>
    internal bool ReduceAndCheckExhaustTheStock()
    {
        if (characterData is TokenData token) StandbyCount = token.Interval;
        return characterData.ReduceAndCheckExhaustTheStock();
    }
}
