namespace kvo.battle;

/// <summary>A foe on his way to the core.</summary>
public partial class Enemy(GameSystem battle) : Character(battle)
{
    readonly List<int> m_slaveAppIndexes = [];

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;

    /// <summary>The stage can be won without beating him, and he leaves the core alone.</summary>
    public bool IgnoreDestroyTargetFlag { get; private set; }

    /// <summary>How many units must block him to hold him.</summary>
    public int NeedBlockNum => throw new NotImplementedException();

    /// <summary>He has come to the end of his road.</summary>
    public bool IsMoveEnd => throw new NotImplementedException();

    /// <summary>When a talk begins for him, and which.</summary>
    public IReadOnlyList<int> Params { get; private set; } = [];

    /// <summary>His death counts toward the score of the quest.</summary>
    public bool IsCountUpTarget { get; set; }

    /// <summary>Whose slave he is; -1 for nobody's.</summary>
    public int SlaveMasterAppIndex { get; private set; } = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    public IReadOnlyList<int> SlaveAppIndexes => m_slaveAppIndexes;

    public void SetSlaveAppIndex(int appIndex)
    {
        if (!m_slaveAppIndexes.Contains(appIndex)) m_slaveAppIndexes.Add(appIndex);
    }

    /// <summary>How far beside his place he is drawn.</summary>
    public Vector2 DrawOffset => throw new NotImplementedException();

    /// <summary>Himself as he is now, to be made anew.</summary>
    public CreateElementEnemyData GetElementBaseData() => throw new NotImplementedException();
}
