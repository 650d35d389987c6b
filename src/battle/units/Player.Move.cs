namespace kvo.battle;

/// <summary>Moves from one circle to another. Each kind of unit has its own way to move.</summary>
public sealed partial class Player
{
    /// <summary>The highest flight.</summary>
    const float FlightLimit = 0.5f;
    const float FlightSpeed = 0.05f;

    /// <summary>Whether it was told to move and hasn't begun yet.</summary>
    bool m_isMoveStandby;
    bool m_isMoving;
    float m_skillFloating;
    float m_moveFloating;

    /// <summary>The price for each circle on the way.</summary>
    public int MoveCost { get; private set; }

    public eMoveActionType MoveAction => PlayerData.moveAction;

    /// <summary>Whether it can't be moved.</summary>
    public bool IsMoveBan { get => field || MoveAction == eMoveActionType.None; set; }

    /// <summary>Whether it has to walk although it could fly.</summary>
    public bool IsMoveFlyBan { get; set; }

    public override bool IsMoving => base.IsMoving || m_isMoving;
    public bool IsMovingOrMoveStandby => IsMoving || m_isMoveStandby;
    public bool IsFlight => Status.IsValid(CharacterStatus.Type.Flight) || (IsMoving && IsMoveFly);

    /// <summary>
    /// Whether the player can move it now and pay for the nearest circle. While a unit finishes a blow before it sets
    /// out, it can't be sent elsewhere: the second way would begin at the goal of the first, and the unit would jump.
    /// </summary>
    public bool IsMovePossible =>
        !IsDeleteStandby && !IsMovingOrMoveStandby && !Status.IsMoveBan
        && Battle.SortieCostManager.Point >= MoveCost;

    protected override bool IsMoveSkip => MoveAction == eMoveActionType.Warp;

    /// <summary>Whether it is on the way to another circle, even while it attacks or can't walk.</summary>
    bool IsMovingBetweenPoints => m_isMoving;
    bool IsShootingOnTheMove => MoveAction is eMoveActionType.Shoot or eMoveActionType.FlyShoot;

    public override void SetMoveRoute(
        IReadOnlyList<cMapPointData1> route, int index, float moveCounter, int waitCounter)
    {
        base.SetMoveRoute(route, index, moveCounter, waitCounter);
        m_isMoveStandby = true;
        if (MoveAction == eMoveActionType.Warp) Battle.MissileManager.LostMissileTarget(this);
    }

    protected override void WaitUpdate()
    {
        if ((m_isMoveStandby || m_isMoving) && !Status.IsMoveBan) ChangeState(CharacterState.Type.Move);
        else if (CanAttack()) ChangeState(CharacterState.Type.Attacking);
    }

    protected override void MoveStart()
    {
        if (IsMoveBan) return;

        m_isMoveStandby = false;
        m_isMoving = true;
        StopSkill(Skill.MoveCause);
        DeleteEnchantToken();
        AttackData.ClearBlock();
        PlayVoice(eVoiceType.Move);
        if (MoveAction == eMoveActionType.Rush) SetActionEnter(Rush);
    }

    protected override void MoveUpdate()
    {
        if (!HasMoveNext)
        {
            // A unit that can't be moved never sets out. The quest may have let it walk here all the same.
            m_isMoveStandby = false;
            m_isMoving = false;
            ChangeState(CharacterState.Type.Wait);
        }
        else if (Status.IsValid(CharacterStatus.Type.Bind))
        {
            ChangeState(CharacterState.Type.Wait);
        }
        else if (IsShootingOnTheMove)
        {
            if (CanAttack()) ChangeState(CharacterState.Type.Attacking);
            else KeepMoving();
        }
        else if (MoveAction == eMoveActionType.Normal)
        {
            UpdateMovingBlock();
            if (!IsBlocking) KeepMoving();
            else if (CanAttack()) ChangeState(CharacterState.Type.Attacking);
            else ShowMoveMotion(isWalking: false);
        }
        else
        {
            KeepMoving();
        }
    }

    protected override void MoveEnd()
    {
        if (m_isMoving) return;

        AttackData.ClearBlock();
        if (MoveAction == eMoveActionType.Rush) SetActionEnter(null);
    }

    protected override void AttackingUpdate()
    {
        if (!m_isMoving) return;

        if (MoveAction == eMoveActionType.Normal) UpdateMovingBlock();
        else if (IsShootingOnTheMove) KeepMoving();
    }

    /// <summary>Hits everybody who comes within reach on the way.</summary>
    void Rush(BattleObject target)
    {
        if (AttackData.IsTarget(target)) AttackData.ActAttack(target, Vector2.Zero);
    }

    void UpdateMovingBlock()
    {
        if (!IsFlight && !IsCovert && MoveAction != eMoveActionType.Warp) AttackData.UpdateMovingBlock(BlockObjects);
    }

    void KeepMoving()
    {
        Move();
        if (IsMoveFly && !IsMoveFlyBan) MoveFly();
    }

    /// <summary>Rises at the beginning of the way, and comes down at its end.</summary>
    void MoveFly()
    {
        float progress = GetProgressToNext();
        if (m_nowRouteIndex == 0 && progress < 0.2f) m_moveFloating = progress / 0.1f * FlightLimit;
        else if (m_nowRouteIndex + 2 >= m_moveRoute.Count && progress > 0.8f)
            m_moveFloating = (1 - progress) * 10 * FlightLimit;
        else m_moveFloating = FlightLimit;
        UpdateFloating();
    }

    float GetProgressToNext() => HasMoveNext ? GetCorrectionMoveSpeed() * m_moveCounter / GetBigGap(GetGapToNext()) : 1;

    void UpdateSkillFloating()
    {
        float floating = Status.IsValid(CharacterStatus.Type.Flight)
            ? Math.Min(FlightLimit, m_skillFloating + FlightSpeed)
            : Math.Max(0, m_skillFloating - FlightSpeed);
        if (floating == m_skillFloating) return;

        m_skillFloating = floating;
        UpdateFloating();
    }

    void UpdateFloating()
    {
        FloatingPosition = new(0, Data.AirFloating + Math.Min(FlightLimit, m_skillFloating + m_moveFloating));
        SetPosition(GetPosition());
    }
}
