namespace kvo.battle;

/// <summary>
/// One battle: its field, everybody on it, and the numbers that they share. Nothing of it is static, so a process can
/// have many battles, one after the other or on several threads. Everything that belongs to a battle is handed it.
/// </summary>
/// <remarks>
/// The step is in <see cref="BattleLoop"/>, the player's commands in <see cref="GameCmdExecuter"/>. What the battle
/// reports goes through <see cref="Stage"/>.
/// </remarks>
public sealed partial class GameSystem
{
    // The order matters: the map has to exist before the circles on it, and everything needs the random numbers.
    public GameSystem(BattleSetup setup, IBattleStage stage)
    {
        Setup = setup;
        Stage = stage;
        Random = new(setup.Seed);
        SortieCostManager = new(this);
        MapManager = new(this);
        SummonPointManager = new(this);
        WeatherManager = new(this);
        CoreManager = new();
        OmenDataManager = new(this);
        PlayerManager = new(this);
        EnemyManager = new(this);
        TokenManager = new(this);
        BuffManager = new(this);
        CollisionManager = new(this);
        SortConfigManager = new(this);
        MissileManager = new(this);
        DamageFieldManager = new(this);
        DamageCalcManager = new();
        Recorder = new(this);
        Commands = new(this);
        Loop = new(this);
    }

    /// <summary>What the battle was made from. It never changes, because several battles can share it.</summary>
    public BattleSetup Setup { get; }

    public IBattleStage Stage { get; }
    public GameRandom Random { get; }
    public BattleLoop Loop { get; }
    public GameCmdExecuter Commands { get; }
    public GameRecorder Recorder { get; }

    public PlayerManager PlayerManager { get; }
    public EnemyManager EnemyManager { get; }
    public TokenManager TokenManager { get; }
    public CollisionManager CollisionManager { get; }
    public SortConfigManager SortConfigManager { get; }
    public BuffManager BuffManager { get; }
    public MissileManager MissileManager { get; }
    public DamageFieldManager DamageFieldManager { get; }
    public DamageCalcManager DamageCalcManager { get; }
    public SortieCostManager SortieCostManager { get; }
    public ExclusiveClaims Exclusives { get; } = new();
    public SummonPointManager SummonPointManager { get; }
    public MapManager MapManager { get; }
    public WeatherManager WeatherManager { get; }
    public CoreManager CoreManager { get; }
    public OmenDataManager OmenDataManager { get; }

    public int QuestID => Setup.Quest.id;
    public bool IsEndless => Setup.Quest.isEndless;
}
