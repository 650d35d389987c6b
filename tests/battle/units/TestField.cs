using kvo.engine.skeleton;

namespace kvo.battle.tests;

/// <summary>
/// A field to test the rules of fighters, with circles where a test needs them, and simple figures whose blow lands in
/// a known step. A test sets the values that matter to it; the defaults have no effect.
/// </summary>
sealed class TestField
{
    /// <summary>The steps from the beginning of an attack to its end, and to its blow.</summary>
    public const int AttackSteps = 30, HitStep = 10;

    public const int FigureId = 7;

    static readonly SkeletonData Figure = new()
    {
        bones = [new() { name = "root" }, new() { name = "shot", parent = 0 }],
        motions =
        [
            Motion("wait", 30), Motion("walk", 30), Motion("dead", 20), Motion("slump", 30), Motion("appear", 10),
            Motion(
                "attack", AttackSteps, ("ATTACK_START", 0), ("ATTACK_READY", 0), ("ATTACK_HIT_shot", HitStep),
                ("ATTACK_TRIGGER", 15), ("ATTACK_WAIT", 20), ("ATTACK_END", AttackSteps)),
            Motion("sp_wait", 30), Motion("sp_attack", AttackSteps, ("ACTION_", HitStep)),
        ],
    };

    /// <param name="figures">In place of the made-up ones.</param>
    /// <param name="tables">In place of those of the sample game.</param>
    public TestField(
        IBattleStage? stage = null, StageFiles? files = null, FigureSet? figures = null, BattleTables? tables = null)
    {
        if (figures is null)
        {
            figures = new();
            figures.Add(FigureId, CharacterType.DrawIllust.Normal, Figure);
        }
        var quest = new cQuestData { coreLife = 10 };
        var setup = new BattleSetup(tables ?? SampleGame.Tables, quest, files ?? TestStage.Files(), [], Seed: 1)
        {
            Figures = figures,
        };
        Battle = new(setup, stage ?? new NullStage());
        Battle.SortieCostManager.PlusPoint(100);
        Battle.SetSortieCount(10);
        Battle.SetCoreLife(10);
    }

    public GameSystem Battle { get; }

    public SummonPoint Point(int id, float x, float y, eSummonPointType type = eSummonPointType.All, params int[] edges)
    {
        var point = new SummonPoint(Battle, id, type, new(new(x, y)));
        foreach (int edge in edges) point.AddEdgePoint(edge);
        Battle.SummonPointManager.AddPoint(point);
        return point;
    }

    /// <summary>Creates a unit of the player. Ranges are in pixels, intervals in steps.</summary>
    public static PlayerData Record(
        int life = 1000, int power = 100, int attackInterval = 20, int attackRange = 150, int blockNum = 1,
        int moveSpeed = 200, int moveCost = 5, int cost = 10, eMoveActionType moveAction = eMoveActionType.Normal,
        eSummonPointType summonType = eSummonPointType.All, BattleTables? tables = null)
    {
        var card = new cUnitCard
        {
            id = 1, resource = FigureId, life = 100, power = 100, defense = 100, magicDefense = 100, drawSize = 100,
            receiveRange = 20, receiveType = eEngageType.Ground, moveAction = moveAction,
        };
        var job = new cJobData
        {
            minLife = life, maxLife = life, minPower = power, maxPower = power, attackInterval = attackInterval,
            attackRange = attackRange, blockNum = blockNum, moveSpeed = moveSpeed, moveCost = moveCost, cost = cost,
            summonType = summonType, hitType = eDamageCalcType.Physical, targetType = eEngageType.Ground,
        };
        return new(
            tables ?? SampleGame.Tables, card, job, levelExp: 0, skillId: 0, skillLevel: 1, rank: 0, maxAwakingCost: 0,
            useAwakingCost: 0,
            equipmentBasisData: null, attachAbilityIds: null, awakeAbilityIds: null,
            CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal, CharacterType.DrawIllust.Normal);
    }

    public Player Unit(SummonPoint point, PlayerData? record = null) =>
        Battle.PlayerManager.AddBattleObject(new(record ?? Record(), point))!;

    /// <summary>Creates an enemy on a road that can't be killed.</summary>
    public Enemy Enemy(
        IReadOnlyList<cMapPointData1> road, int moveSpeed = 0, int attackInterval = 1000, int attackRange = -1,
        CharacterType.Move moveType = CharacterType.Move.Ground, int entryId = -1)
    {
        var card = new cEnemyData
        {
            id = 1, resource = FigureId, life = 1000, drawSize = 100, receiveRange = 30, moveType = moveType,
            moveSpeed = moveSpeed,
            attackInterval = attackInterval, attackRange = attackRange, attackSpeed = 0,
            hitType = eDamageCalcType.Physical, targetType = eEngageType.Block, targetNum = 1,
        };
        var record = new EnemyData(SampleGame.Tables, card, 100);
        var enemy = Battle.EnemyManager.AddBattleObject(new(record) { MoveRoute = road, EntryId = entryId })!;
        enemy.IsImmortal = true;
        return enemy;
    }

    public void Steps(int count, Action<int>? afterEach = null)
    {
        for (int step = 1; step <= count; step++)
        {
            Step();
            afterEach?.Invoke(step);
        }
    }

    /// <summary>Lets a talent act at the end of a step, while the clock stands still.</summary>
    /// <returns>The number of held steps.</returns>
    public int Hold(Talent talent, in TalentCall call)
    {
        talent.Act(call);
        Battle.Loop.EndStep();
        int steps = 0;
        for (; Battle.Loop.IsHeld; steps++)
        {
            Assert.True(steps < 1000, "The clock never goes on.");
            StateWalk.Hash(Battle); // throws at what can't be compared between battles
            Battle.Loop.Step();
        }
        return steps;
    }

    /// <summary>Runs one step without a map.</summary>
    void Step()
    {
        Battle.SummonPointManager.Action();
        Battle.PlayerManager.BeforeAction();
        Battle.EnemyManager.BeforeAction();
        Battle.TokenManager.BeforeAction();
        Battle.BuffManager.Action();
        Battle.CollisionManager.Action();
        Battle.PlayerManager.Action();
        Battle.EnemyManager.Action();
        Battle.TokenManager.Action();
        Battle.MissileManager.Action();
        Battle.DamageFieldManager.Action();
        Battle.DamageCalcManager.Action();
        Battle.CountupGameTime(1);
    }

    /// <summary>
    /// Events are slightly later than their step, so that rounding doesn't move them to the step before.
    /// </summary>
    static SkeletonMotion Motion(string name, int steps, params (string Name, int Step)[] events) => new()
    {
        name = name,
        length = (steps + 0.1f) / 30,
        events = [.. events.Select(
            static entry => new SkeletonEvent { name = entry.Name, time = (entry.Step + 0.1f) / 30, text = "shot" })],
    };
}
