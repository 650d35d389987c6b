namespace kvo.battle;

/// <summary>The cycle of an attack: waiting for it, striking, perhaps striking again, and waiting again.</summary>
public abstract partial class Character
{
    protected const int InvalidExtraMotionId = -1;

    /// <summary>The number of an extra attack motion, from 1 to 6.</summary>
    protected int m_extraMotionId = InvalidExtraMotionId;

    /// <summary>Whether a skill has started the attack and ends with it.</summary>
    bool m_isOnceSkill;

    /// <summary>Whether the character only pretends to attack, so that talents react.</summary>
    bool m_isPlayAttack;

    /// <summary>Lets the character attack at once.</summary>
    /// <param name="extraMotionId">The number of an extra attack motion from 1 to 6, or -1 for the usual one.</param>
    /// <param name="isOnceSkill">Whether the skill ends with the attack.</param>
    /// <param name="isActual">False if nobody is hit and only talents react.</param>
    public void CallAttack(int extraMotionId, bool isOnceSkill, bool isActual)
    {
        m_isOnceSkill = isOnceSkill;
        m_extraMotionId = extraMotionId;
        m_isPlayAttack = !isActual;
        if (isActual) LockOnTarget();
        else AttackData.ClearTarget();
        ChangeState(CharacterState.Type.Attacking, force: true);
    }

    /// <summary>Replaces the present attack motion.</summary>
    public void ChangeExtraMotion(int extraMotionId)
    {
        m_extraMotionId = extraMotionId;
        ChangeAnimation(CharacterState.Type.Attacking);
    }

    protected override void ClearColliderAction() => AttackData.ClearBlock();

    protected override void StartAttack()
    {
        base.StartAttack();
        if (m_isPlayAttack) ExecuteAndForget(Trigger.PlayAttack, Call());
    }

    void StartAttacking()
    {
        ApplyParamBuffToAttackData();
        ExecuteTalent(Activate.AttackMotionStart, Call());
        LookAtAttackTarget();
        ApplyAttackSpeed();
    }

    void UpdateAttacking()
    {
        AttackingUpdate();
        ApplyAttackSpeed();
        if (!m_isEndMotion) return;

        if (CheckAdditionalAttack()) ChangeExtraMotion(m_extraMotionId + 1);
        else ChangeState(CharacterState.Type.Wait);
    }

    void EndAttacking(CharacterState.Type next)
    {
        ResetAttackData();
        InGameObjectData.ChangeTimeScale(1);
        if (next != CharacterState.Type.Attacking) ForgetCall(next);
    }

    /// <summary>Ends what <see cref="CallAttack"/> has set for a single attack.</summary>
    void ForgetCall(CharacterState.Type next)
    {
        if (next != CharacterState.Type.Revival) m_extraMotionId = InvalidExtraMotionId;
        if (m_isOnceSkill) StopSkill(Skill.NormalCause);
        m_isOnceSkill = false;
        m_isPlayAttack = false;
    }

    /// <summary>Begins another attack without a pause, if talents allow it and there are targets.</summary>
    bool CheckAdditionalAttack()
    {
        if (!IsAdditionalAttack) return false;
        if (AttackData.LockTarget is { IsTargetable: true }) return true;

        return IsLockOnBlocker ? LockOnBlocker() : LockOnTarget();
    }
}
