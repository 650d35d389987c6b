namespace kvo.battle;

/// <summary>
/// An enemy walks along its road to the lamp until somebody blocks it. It leaves the field when it dies, or when it
/// reaches the end of the road, which costs lights.
/// </summary>
public partial class Enemy(GameSystem battle) : Character(battle)
{
    /// <summary>The side of the square around their place in which enemies are drawn, in field units.</summary>
    const float RandomPosRange = 0.2f;

    readonly List<int> m_slaveAppIndexes = [];
    bool m_useRandom;
    Vector2 m_randomPos;

    /// <summary>The effect of what it drops.</summary>
    string m_dropId = "";

    public override eBattleObjectType ObjectType => eBattleObjectType.Enemy;

    /// <summary>Whether the stage can be won without beating it. It takes no lights then.</summary>
    public bool IgnoreDestroyTargetFlag { get; private set; }

    /// <summary>Units that can block fewer enemies than this can't block it.</summary>
    public int NeedBlockNum { get; private set; } = 1;

    /// <summary>The moment and the number of its story.</summary>
    public IReadOnlyList<int> Params { get; private set; } = [];

    /// <summary>Whether its death counts for the score.</summary>
    public bool IsCountUpTarget { get; set; }

    /// <summary>The number of its master; -1 if it isn't a slave.</summary>
    public int SlaveMasterAppIndex { get; private set; } = CreateElementEnemyData.InvalidSlaveMasterAppIndex;

    public IReadOnlyList<int> SlaveAppIndexes => m_slaveAppIndexes;

    /// <summary>
    /// How far beside its place it is drawn, so that enemies that arrive together can be distinguished.
    /// </summary>
    public Vector2 DrawOffset => m_useRandom ? m_randomPos : Vector2.Zero;

    /// <summary>Whether it has reached the end of its road.</summary>
    public bool IsMoveEnd => m_moveRoute.Count > 0 && !HasMoveNext;

    public void SetSlaveAppIndex(int appIndex)
    {
        if (!m_slaveAppIndexes.Contains(appIndex)) m_slaveAppIndexes.Add(appIndex);
    }

    /// <summary>The record to create the same enemy again in its present state.</summary>
    public CreateElementEnemyData GetElementBaseData() => new((EnemyData)Data)
    {
        MoveRoute = m_moveRoute,
        UseRandom = m_useRandom,
        EntryId = EntryId,
        BossFlag = ObjectType.Has(eBattleObjectType.Boss),
        NowRouteIndex = m_nowRouteIndex,
        // The new enemy begins with the speed of its record, whatever slows this one down.
        MoveCounter = ConvertSteps(m_moveCounter, m_oldMoveSpeed, Data.MoveSpeed),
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

        // The random numbers are used for everybody, even for those that are drawn exactly on their place, so that the
        // following numbers are always the same.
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

    /// <summary>Counts the waiting time at a point, even while the enemy is busy.</summary>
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
            // An enemy that was pushed ahead has walked, and may now stand there for long.
            else if (!m_pushOutDoing) ResetWaitMotion();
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
    /// Whether it can hit a target that doesn't block it. Without a missile it reaches no shooters, nobody on their
    /// circles, and other units only if they can't block anybody.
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
