namespace kvo.battle.tests.core;

/// <summary>A fighter without movements or weapons, for everything that all fighters have in common.</summary>
sealed class Fighter : BattleObject
{
    Fighter(GameSystem battle) : base(battle) { }

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;

    /// <summary>Whether it comes back after its last motion.</summary>
    public bool ComesBack { get; init; }

    /// <summary>Called in each of its steps.</summary>
    public Action? Deed { get; set; }

    /// <summary>What the fighter has gone through, with a word for each call of a hook.</summary>
    public string Story { get; private set; } = "";

    /// <summary>Lets the fighter's last motion end.</summary>
    public void Finish() => EndLeaving();

    public static GameSystem NewBattle(params cAbilityData[] abilities)
    {
        var tables = new BattleTables(
            name => name == MasterDataTables.FILE_NAME_ABILITY_DATA
                ? new cAbilityDataTable { table = abilities } : null, static _ => []);
        return new(new BattleSetup(tables, new cQuestData(), null!, [], Seed: 1), new NullStage());
    }

    public static Fighter Create(GameSystem battle, int life = 100, bool comesBack = false, int entryId = -1)
    {
        var fighter = new Fighter(battle) { ComesBack = comesBack, EntryId = entryId };
        fighter.Become(life);
        return fighter;
    }

    public void Become(int life, params int[] abilities) =>
        Setup(new(new EnemyData(Battle.Setup.Tables, new cEnemyData { life = life, ability = abilities }, 100)));

    protected override void LateSetup(CreateElementBaseData data)
    {
        Tell("born");
        LifePoint.SetMaxPoint(Data.Life);
        LifePoint.MaxReset();
        SetupAbility();
        ClearTakeoverAbility();
    }

    protected override void EarlyBeforeAction() => Tell("prepares");

    protected override void EarlyAction()
    {
        Tell("acts");
        Deed?.Invoke();
    }

    protected override void EarlyLostAction() => Tell("leaves");
    protected override void ActComeback() => Tell("returns");
    protected override void ActFinalLost() => Tell("gone");

    protected override void LateDead(TalentOption option)
    {
        Fall();
        IsComeback = ComesBack;
    }

    void Tell(string what) => Story += Story == "" ? what : $" {what}";
}
