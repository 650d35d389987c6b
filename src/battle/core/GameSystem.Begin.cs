namespace kvo.battle;

/// <summary>
/// Everything before the first step: the field is built, the team is prepared, and the quest's own abilities begin.
/// </summary>
public sealed partial class GameSystem
{
    /// <exception cref="StageException">Somebody or something that the stage calls doesn't exist.</exception>
    public void Begin()
    {
        MapManager.CreateObjectData();

        // This number is drawn in every battle, even if the quest has no prize, so that a recorded battle gets the
        // same random numbers.
        MapManager.Entries.LotteryItemDropEnemy();
        foreach (var unit in CreateStandbyPlayers()) PlayerManager.AddStandbyPlayer(unit);
        AddBlessings();

        // A step of the map alone, in which everything begins that is there from the start.
        SetUndercardGameTime();
        MapManager.EarlyAction();
        MapManager.LateAction();
        Loop.EndStep();

        MapManager.SetTimeLimit();
        MapManager.CreateNPC();
        Loop.ChangePhase(eGamePhase.Start);
    }

    /// <summary>
    /// Copies of the team, with the effects that its units have on each other, and of those who join it for this quest.
    /// </summary>
    List<PlayerData> CreateStandbyPlayers()
    {
        List<PlayerData> team =
        [
            .. MapManager.GetExtraPlayerIndexes()
                .Select(card => Setup.Tables.CreatePlayerData(card)).OfType<PlayerData>(),
            .. Setup.Roster.Select(static unit => unit.Clone()),
        ];
        var units = team.FindAll(static unit => !unit.IsBom);
        if (MapManager.GetTrainingStatusAbility() is { } training)
            foreach (var unit in units) unit.ApplyStatusBuff(training);
        foreach (var unit in units) unit.ApplyOrganizationBuff(units);
        foreach (var supporter in team.Where(static unit => unit.IsBom))
            foreach (var unit in units) unit.ApplyOrganizationBuff(supporter);

        team.AddRange(MapManager.CreateBattleMemberPlayerDataList());
        return team;
    }

    /// <summary>Adds the blessings from the shrine, which work during the whole battle.</summary>
    void AddBlessings()
    {
        var executor = new TalentExecutor();
        foreach (int blessing in Setup.Blessings)
            foreach (var row in Setup.Tables.Abilities.GetLoadData(eAbilityType.Pray, blessing)?.talentList ?? [])
                new Talent(row, maxParamRate: 0, BuffParamData.BuffTiming.Prayer)
                    .RegistExeTalentData(executor, TalentDefine.TriggerTiming.Organize, new(this));
    }
}
