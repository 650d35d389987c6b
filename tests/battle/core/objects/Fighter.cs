namespace kvo.battle.tests.core;

/// <summary>A made-up fighter without legs or weapons, for whatever all fighters have in common.</summary>
sealed class Fighter : BattleObject
{
    Fighter(GameSystem battle) : base(battle) { }

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;

    /// <summary>He returns when his last motion is over.</summary>
    public bool ComesBack { get; init; }

    /// <summary>Done in his turn.</summary>
    public Action? Deed { get; set; }

    /// <summary>What happened to him, a letter each: born, before, action, lost, gone, back.</summary>
    public string Story { get; private set; } = "";

    /// <summary>Lets his last motion end.</summary>
    public void Finish() => IsDelete = true;

    public static GameSystem NewBattle() => new(new BattleSetup(new BattleTables(), new cQuestData(), null!, [], Seed: 1), new NullStage());

    public static Fighter Create(GameSystem battle, int life = 100, bool comesBack = false, int entryId = -1)
    {
        var fighter = new Fighter(battle) { ComesBack = comesBack, EntryId = entryId };
        fighter.Setup(new(new EnemyData(battle.Setup.Tables, new cEnemyData { life = life }, 100)));
        return fighter;
    }

    protected override void LateSetup(CreateElementBaseData data)
    {
        Story += "b";
        LifePoint.SetMaxPoint(Data.Life);
        LifePoint.MaxReset();
    }

    protected override void EarlyBeforeAction() => Story += "B";

    protected override void EarlyAction()
    {
        Story += "A";
        Deed?.Invoke();
    }

    protected override void EarlyLostAction() => Story += "L";
    protected override void ActComeback() => Story += "c";
    protected override void ActFinalLost() => Story += "g";

    protected override void LateDead(TalentOption option)
    {
        IsDeleteStandby = true;
        IsComeback = ComesBack;
    }
}
