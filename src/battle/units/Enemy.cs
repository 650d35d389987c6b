namespace kvo.battle;

/// <summary>
/// Walks his road to the core until somebody blocks him, and leaves the field when he dies or when he has come to its
/// end, which costs the core life.
/// </summary>
public partial class Enemy(GameSystem battle) : Character(battle)
{
    /// <summary>How wide the area is in which he is drawn beside his place, in field units.</summary>
    const float RandomPosRange = 0.2f;

    readonly List<int> m_slaveAppIndexes = [];
    bool m_useRandom;
    Vector2 m_randomPos;

    /// <summary>The effect of what he drops.</summary>
    string m_dropId = "";

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;

    /// <summary>The stage can be won without beating him, and he leaves the core alone.</summary>
    public bool IgnoreDestroyTargetFlag { get; private set; }

    /// <summary>How many places he takes among those whom a unit can block.</summary>
    public int NeedBlockNum { get; private set; } = 1;

    /// <summary>When a story begins for him, and which.</summary>
    public IReadOnlyList<int> Params { get; private set; } = [];

    /// <summary>His death counts for the score of the quest.</summary>
    public bool IsCountUpTarget { get; set; }

    /// <summary>Whose slave he is; -1 for nobody's.</summary>
    public int SlaveMasterAppIndex { get; private set; } = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    public IReadOnlyList<int> SlaveAppIndexes => m_slaveAppIndexes;

    /// <summary>How far beside his place he is drawn, so that those who come together can be told apart.</summary>
    public Vector2 DrawOffset => m_useRandom ? m_randomPos : Vector2.Zero;

    /// <summary>He has come to the end of his road.</summary>
    public bool IsMoveEnd => m_moveRoute.Count > 0 && !HasMoveNext;

    public void SetSlaveAppIndex(int appIndex)
    {
        if (!m_slaveAppIndexes.Contains(appIndex)) m_slaveAppIndexes.Add(appIndex);
    }

    /// <summary>Himself as he is now, to be made anew.</summary>
    public CreateElementEnemyData GetElementBaseData() => new((EnemyData)Data)
    {
        MoveRoute = m_moveRoute,
        UseRandom = m_useRandom,
        EntryId = EntryId,
        BossFlag = ObjectType.Has(eBattleObjectType.Boss),
        NowRouteIndex = m_nowRouteIndex,
        MoveCounter = m_moveCounter,
        MoveWaitCounter = m_moveWaitCounter,
        NoNeedToDestroyFlag = IgnoreDestroyTargetFlag,
        DropId = m_dropId,
        AppInvincibleFlag = m_isAppInvincible,
        SlaveMasterAppIndex = SlaveMasterAppIndex,
        Params = Params,
    };

    protected override void EarlySetup(CreateElementBaseData data)
    {
        base.EarlySetup(data);
        var enemy = (CreateElementEnemyData)data;
        SetAppData(enemy.AppAnimFlag, enemy.AppInvincibleFlag);
    }

    protected override void LateSetup(CreateElementBaseData data)
    {
        base.LateSetup(data);
        var enemy = (CreateElementEnemyData)data;
        m_useRandom = enemy.UseRandom;
        SetMoveRoute(enemy.MoveRoute, enemy.NowRouteIndex, enemy.MoveCounter, enemy.MoveWaitCounter);
        EntryId = enemy.EntryId;
        IgnoreDestroyTargetFlag = enemy.NoNeedToDestroyFlag;
        m_dropId = enemy.DropId;
        SlaveMasterAppIndex = enemy.SlaveMasterAppIndex;
        Params = enemy.Params;

        // Drawn for everybody, also for those who stand on their place: the next draw is the same then.
        float range = RandomPosRange * Battle.SizeRate;
        float x = Battle.Random.Range(-range / 2, range / 2);
        m_randomPos = new(x, Battle.Random.Range(-range / 2, range / 2));

        AttackData.SetSelectAttackTargetFunction(CanReach);
    }

    protected override void ActUpdateParamBuff()
    {
        NeedBlockNum = BuffParamData.CalcParamNum(Data.NeedBlockNum, BuffParamData.BuffTarget.NeedBlockNum);
        base.ActUpdateParamBuff();
    }

    protected override void ActionUpdate()
    {
        UpdatePushOut();
        UpdateEnemyMoveWaitCounter();
    }

    /// <summary>He waits at a point of his road also while he is busy.</summary>
    protected void UpdateEnemyMoveWaitCounter()
    {
        if (ActionState is not (CharacterState.Type.Wait or CharacterState.Type.Move)) UpdateMoveWaitCounter();
    }

    protected override void WaitUpdate()
    {
        if (IsBlocking)
        {
            LookAtBlockTarget();
            if (CanAttack()) ChangeState(CharacterState.Type.Attacking);
        }
        else if (m_moveRoute.Count > 0 && !Status.IsMoveBan)
        {
            ChangeState(CharacterState.Type.Move);
        }
    }

    protected override void MoveUpdate()
    {
        if (IsBlocking || Status.IsValid(CharacterStatus.Type.Bind))
        {
            ChangeState(CharacterState.Type.Wait);
            return;
        }

        if (CanAttack()) ChangeState(CharacterState.Type.Attacking);
        else Move();
        if (IsMoveEnd) Evacuate(isPseudo: false);
    }

    protected override string GetSkeletonAnimName(CharacterState.Type state)
    {
        if (state != CharacterState.Type.Attacking) return base.GetSkeletonAnimName(state);
        if (m_extraMotionId >= 1) return GetAttackAnimName(GetExtraMotion(m_extraMotionId));

        return GetAttackAnimName(IsBlocking ? AttackMotion.Block : AttackMotion.Normal);
    }

    /// <summary>
    /// Those who strike on the ground reach nobody who fights from afar, nor somebody who blocks nobody.
    /// </summary>
    bool CanReach(BattleObject target)
    {
        if (AttackData.AttackType != AttackData.DirectAttack || AttackData.HitType == eDamageCalcType.Heal) return true;
        if (target is not Player { SummonPoint: { } point } unit) return true;

        return unit.Data.SummonType switch
        {
            eSummonPointType.Near => unit.Data.BlockNum == 0,
            eSummonPointType.Far => false,
            eSummonPointType.All => point.SummonPointType == eSummonPointType.All && unit.Data.BlockNum == 0,
            _ => true,
        };
    }
}
