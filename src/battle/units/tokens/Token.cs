namespace kvo.battle;

/// <summary>
/// A thing that somebody brings onto the field, such as a trap or a lantern. It doesn't walk or block. It may
/// disappear after some time, and it may attack.
/// </summary>
public abstract partial class Token : BattleObject
{
    eBattleObjectType m_parentType;
    InGameObjectData.DestroyType m_lostDestroyType = InGameObjectData.DestroyType.Suitable;

    /// <summary>Whether its talents are told that it has ended.</summary>
    bool m_isDead;

    protected Token(GameSystem battle) : base(battle)
    {
        m_endAttackCall = () => m_attackState = AttackState.End;
        m_endAppearCall = EndAppear;
    }

    public override eBattleObjectType ObjectType => m_parentType | eBattleObjectType.Token;
    public TokenData TokenData => (TokenData)Data;

    /// <summary>
    /// The effect of hits on it. Only tokens of the type <see cref="eTokenDamageType.Normal"/> can be attacked.
    /// </summary>
    public eTokenDamageType DamageType => TokenData.DamageType;

    /// <summary>Removes the token at the beginning of the next step.</summary>
    /// <param name="isDead">Whether its talents are told.</param>
    public void Lost(InGameObjectData.DestroyType destroyType, bool isDead)
    {
        m_lostDestroyType = destroyType;
        m_isDead = isDead;
        Fall();
    }

    protected override void EarlySetup(CreateElementBaseData data) =>
        m_parentType = ((CreateElementTokenData)data).Parent;

    protected override void LateSetup(CreateElementBaseData data)
    {
        LifeTime = TokenData.Time;
        SetDirectionLock(TokenData.DirectionLock);
        UpdateActiveCollider(DamageType == eTokenDamageType.Normal);

        SetupAbility();
        RangeData.SetRange(Data.AttackRange);
        LifePoint.SetMaxPoint(Data.Life);
        LifePoint.SetPercent(100);

        InGameObjectData.SetupObject(Battle.Setup.Figures.Find(Data), Data.DrawSize, Data.LookReversed);
        ChangeAnimation(CharacterState.Type.Wait);
        if (IsAttackToken) SetupAttack();
        m_isAppearing = ((CreateElementTokenData)data).IsSummon;
    }

    // Hot: every token, every step.
    protected override void LateAction()
    {
        if (!UpdateLifeTime()) return;

        UpdateMotion();
        ActSkill();
        if (m_isAppearing) Appear();
        else if (IsAttackToken) UpdateAttack();
        ActAction();
    }

    protected override void LateLostAction() => UpdateMotion();

    protected override void LateDead(TalentOption option) => Lost(InGameObjectData.DestroyType.Suitable, isDead: true);

    protected override void ActStartLost() => DestroyObject(m_lostDestroyType, EndLost);

    /// <summary>Called in every step for derived classes.</summary>
    protected virtual void ActAction() { }
    protected virtual void ActSkill() { }

    /// <summary>False when its time is over.</summary>
    bool UpdateLifeTime()
    {
        if (CountLifeTime()) return true;

        Lost(InGameObjectData.DestroyType.Suitable, isDead: true);
        return false;
    }

    void EndLost()
    {
        if (m_isDead) ExecuteAndForget(Trigger.Lost, Call(), Activate.Lost);
        EndLeaving();
    }
}
