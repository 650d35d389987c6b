/*
 * Keeps a token's buffed values current and drives its motions. UpdateAttack is a small state
 * machine: Idle counts the interval until CanAttack allows BeginAttack, Attacking only keeps the
 * speed up to date, and End tidies up and returns to Idle. Appearing is separate: Appear starts
 * the motion and EndAppear closes it. m_attackState also tells ActUpdateParamBuff whether the
 * attack data may change.
 */
using BuffTarget = kvo.battle.BuffParamData.BuffTarget;

namespace kvo.battle;

/// <summary>The motions of tokens, and the attacks of those that attack.</summary>
public abstract partial class Token
{
    public enum AttackState
    {
        Idle = 0,
        Attacking = 1,
        End = 2,
    }

    AttackState m_attackState;
    bool m_isAppearing;

    public bool IsAttackToken => TokenData.IsAttack;
    public int TargetNum => IsAttackToken ? AttackData.TargetNum : Data.TargetNum;

    // Created once, because motions begin all the time.
    readonly Action m_endAttackCall;
    readonly Action m_endAppearCall;

    /// <summary>Called in every step in which it can attack.</summary>
    protected virtual void ActAttack() { }

    protected override void ActUpdateParamBuff()
    {
        LifePoint.SetMaxPoint(ClampStatusParam(Buffed(Data.Life, BuffTarget.Life), Data.Life));
        Power = ClampStatusParam(Buffed(Data.Power, BuffTarget.Power), Data.Power);
        Defense = ClampStatusParam(Buffed(Data.Defense, BuffTarget.Defense), Data.Defense);
        MagicDefense = ClampStatusParam(Buffed(Data.MagicDefense, BuffTarget.MagicDefense), Data.MagicDefense);
        // Attack speed and both kinds of hate start from fixed bases, 100 and 0, rather than from
        // the record.
        AttackSpeed = Buffed(100, BuffTarget.AttackSpeed);
        Hate = Buffed(0, BuffTarget.Hate);
        FarHate = Buffed(0, BuffTarget.FarHate);
        AttackInterval = Buffed(Data.AttackInterval, BuffTarget.AttackInterval);
        AttackCount = Buffed(Data.AttackCount, BuffTarget.AttackCount);
        RangeData.SetRange(Buffed(Data.AttackRange, BuffTarget.AttackRange));
        RangeData.SetShape((eRangeShape)Buffed((int)eRangeShape.Circle, BuffTarget.RangeShape));

        // A blow that has begun keeps its values.
        if (m_attackState != AttackState.Attacking) ApplyParamBuffToAttackData();
    }

    int Buffed(int value, BuffTarget target) => BuffParamData.CalcParamNum(value, target);

    void SetupAttack()
    {
        // Without a row for the motion, a new one with the name of the Attacking state's animation
        // takes its place, so SetupAttackData still gets one motion.
        var motion = Data.Tables.MotionTable.GetData(Data.AttackMotion)
            ?? new cMotionData { motionName = CharacterState.GetData(CharacterState.Type.Attacking).animName };
        SetupAttackData(CreateAttackData(), [motion]);
    }

    void UpdateAttack()
    {
        // Comes before the switch, so that what an override prepares, such as a shared block list,
        // is there when CanAttack is asked.
        ActAttack();
        switch (m_attackState)
        {
            // Tidying up takes a step of its own; the interval counter goes on only in the next
            // one.
            case AttackState.End:
                ChangeAnimation(CharacterState.Type.Wait);
                ResetAttackData();
                InGameObjectData.ChangeTimeScale(1);
                m_attackState = AttackState.Idle;
                break;
            case AttackState.Attacking:
                ApplyAttackSpeed();
                break;
            default:
                IncrementAttackIntervalCounter();
                if (CanAttack()) BeginAttack();
                break;
        }
    }

    void BeginAttack()
    {
        m_attackState = AttackState.Attacking;
        ChangeAnimation(CharacterState.Type.Attacking, m_endAttackCall);
        // Buffs that changed during the last blow reach the attack data here at the latest. If
        // Power goes from 100 to 150 in mid-blow, that blow keeps 100 and the next one uses 150.
        ApplyParamBuffToAttackData();
        LookAtAttackTarget();
        ApplyAttackSpeed();
    }

    /// <summary>Begins the motion of appearing. The token can't be attacked before it ends.</summary>
    void Appear()
    {
        string appear = CharacterState.GetData(CharacterState.Type.Appear).animName;
        if (InGameObjectData.CheckSameNowAnim(appear)) return;

        if (InGameObjectData.IsEnableAnimation(appear))
        {
            UpdateActiveCollider(false);
            ChangeAnimation(CharacterState.Type.Appear, m_endAppearCall);
            return;
        }
        Log.Error($"{appear} is not found.");
        // No motion was started that could lead to EndAppear, so the flag is cleared here.
        m_isAppearing = false;
    }

    void EndAppear()
    {
        m_isAppearing = false;
        // Appear switched the collider off, and only tokens with the Normal damage type get it
        // back.
        UpdateActiveCollider(DamageType == eTokenDamageType.Normal);
        ChangeAnimation(CharacterState.Type.Wait);
    }

    void ChangeAnimation(CharacterState.Type state, Action? endCall = null)
    {
        var motion = CharacterState.GetData(state);
        ChangeAnimation(motion.animName, motion.loopType, endCall);
    }
}
