namespace kvo.battle;

/// <summary>The cycle of an attack: waiting for it, striking, perhaps once more, and waiting again.</summary>
public abstract partial class Character
{
    protected const int InvalidExtraMotionId = -1;

    /// <summary>1 to 6 for one of his further attack motions.</summary>
    protected int m_extraMotionId = InvalidExtraMotionId;

    /// <summary>A skill made him attack, and ends with it.</summary>
    bool m_isOnceSkill;

    /// <summary>He strikes at nobody: talents decide what comes of it.</summary>
    bool m_isPlayAttack;

    /// <summary>Makes him attack at once.</summary>
    /// <param name="extraMotionId">1 to 6 for one of his further attack motions, -1 for the ordinary one.</param>
    /// <param name="isOnceSkill">His skill ends with the attack.</param>
    /// <param name="isActual">False: he strikes at nobody, and talents decide what comes of it.</param>
    public void CallAttack(int extraMotionId, bool isOnceSkill, bool isActual)
    {
        m_isOnceSkill = isOnceSkill;
        m_extraMotionId = extraMotionId;
        m_isPlayAttack = !isActual;
        if (isActual) LockOnTarget();
        else AttackData.ClearTarget();
        ChangeState(CharacterState.Type.Attacking, force: true);
    }

    /// <summary>Begins another attack motion in place of the one he is in.</summary>
    public void ChangeExtraMotion(int extraMotionId)
    {
        m_extraMotionId = extraMotionId;
        ChangeAnimation(CharacterState.Type.Attacking);
    }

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
        if (next == CharacterState.Type.Attacking) return;

        if (next != CharacterState.Type.Revival) m_extraMotionId = InvalidExtraMotionId;
        if (m_isOnceSkill) StopSkill(Skill.NormalCause);
        m_isOnceSkill = false;
        m_isPlayAttack = false;
    }

    void ApplyAttackSpeed() => InGameObjectData.ChangeTimeScale(AttackSpeed / 100f);

    /// <summary>Talents can let him strike again without a pause, as long as there is somebody to strike at.</summary>
    bool CheckAdditionalAttack()
    {
        if (!IsAdditionalAttack) return false;
        if (AttackData.LockTarget is { IsTargetable: true }) return true;

        return IsLockOnBlocker ? LockOnBlocker() : LockOnTarget();
    }
}
