namespace kvo.battle;

/// <summary>The stage: its ground, its roads, and who comes when.</summary>
/// <remarks>
/// Places in the files are pixels from the upper left of the ground picture; the battle counts in units of 100 pixels from
/// its middle, upwards. <see cref="MapLayoutController"/> converts them, <see cref="MapStageEntryController"/> lets the
/// enemies enter.
/// </remarks>
public sealed partial class MapManager(GameSystem battle)
{
    GameSystem Battle => battle;

    public MapLayoutController Layout => throw new NotImplementedException();
    public MapStageEntryController Entries => throw new NotImplementedException();

    public int MaxCoreLife => battle.Setup.Quest.coreLife;

    /// <summary>Numbers of the quest, circles, cores and things, before anybody stands on the field.</summary>
    public void CreateObjectData() => throw new NotImplementedException();

    /// <summary>Puts those on their circles whom the quest places there.</summary>
    public void CreateNPC() => throw new NotImplementedException();

    /// <summary>Those whom the quest adds to the player's team.</summary>
    public IReadOnlyList<PlayerData> CreateBattleMemberPlayerDataList() => throw new NotImplementedException();

    /// <summary>Starts the clock of a quest that is lost when time is up.</summary>
    public void SetTimeLimit() => throw new NotImplementedException();

    /// <summary>Before anybody acts.</summary>
    public void EarlyAction() => throw new NotImplementedException();

    /// <summary>Enemies enter here. Talents call it once more when they have opened an entry, so that nobody comes a step late.</summary>
    public void LateAction() => throw new NotImplementedException();

    /// <summary>What training for a quest does to all enemies; null for nothing.</summary>
    public Ability? GetTrainingStatusAbility() => throw new NotImplementedException();
}
