namespace kvo.battle;

/// <summary>
/// What he does at the moment. Whoever wants something else of him asks for it; at the beginning of the next step the state
/// he is in ends and the new one begins.
/// </summary>
public abstract partial class Character
{
    CharacterState.Type m_actionState;
    CharacterState.Type m_nextActionState;
    bool m_forceNextState;

    public CharacterState.Type ActionState => m_actionState;

    /// <summary>Takes effect at the beginning of the next step.</summary>
    /// <param name="force">He begins anew also when he does it already.</param>
    public void ChangeState(CharacterState.Type state, bool force = false)
    {
        m_nextActionState = state;
        m_forceNextState = force;
    }

    // What the kinds do in each state: an update in every step, a start and an end around it.
    protected virtual void WaitUpdate() { }
    protected virtual void MoveStart() { }
    protected virtual void MoveUpdate() { }
    protected virtual void MoveEnd() { }
    protected virtual void AttackingUpdate() { }

    protected override void EarlyBeforeAction()
    {
        var state = CharacterState.GetData(m_actionState);
        AllocateSpecialAction(state);
        if (m_modeChangeId > 0 && state is { modeChangeNowPossible: true, modeChangeNextPossible: true })
        {
            ModeChange();
            m_modeChangeId = 0;
        }
        else if (m_specialAction.IsExistData && state is { specialActionNowPossible: true, specialActionNextPossible: true })
        {
            ChangeState(m_specialAction.IsActionReady ? CharacterState.Type.Special : CharacterState.Type.SpecialWait);
        }
        ChangeActionState();
    }

    /// <summary>The first state is entered while he is being set up.</summary>
    void SetupActionState()
    {
        if (m_startState != CharacterState.Type.None)
        {
            ChangeState(m_startState);
            m_startState = CharacterState.Type.None;
        }
        else if (m_nextActionState == CharacterState.Type.None)
        {
            ChangeState(CharacterState.Type.Wait);
        }
        ChangeActionState();
    }

    void ChangeActionState()
    {
        var next = m_nextActionState;
        if (next == CharacterState.Type.None || (next == m_actionState && !m_forceNextState)) return;

        m_forceNextState = false;
        EndState(next);
        m_actionState = next;
        m_nextActionState = CharacterState.Type.None;
        ChangeAnimation(next);
        StartState();
    }

    void EndState(CharacterState.Type next)
    {
        switch (m_actionState)
        {
            case CharacterState.Type.Appear:
                UpdateActiveCollider(true);
                break;
            case CharacterState.Type.Move:
                MoveEnd();
                break;
            case CharacterState.Type.Attacking:
                EndAttacking(next);
                break;
            case CharacterState.Type.Revival:
                UpdateActiveCollider(true);
                m_extraMotionId = InvalidExtraMotionId;
                break;
            case CharacterState.Type.SpecialWait:
                if (next != CharacterState.Type.Special) m_specialAction.Deallocate();
                break;
            case CharacterState.Type.Special:
                ResetAttackData();
                PrepareNextSpecialAction();
                break;
        }
    }

    void StartState()
    {
        switch (m_actionState)
        {
            case CharacterState.Type.Appear:
                UpdateActiveCollider(true);
                break;
            case CharacterState.Type.Move:
                MoveStart();
                break;
            case CharacterState.Type.Attacking:
                StartAttacking();
                break;
            case CharacterState.Type.Revival:
                UpdateActiveCollider(false);
                break;
        }
    }

    /// <summary>The end of the step: what he asks for here begins with the next one.</summary>
    void UpdateActionState()
    {
        if (m_actionState is not (CharacterState.Type.Attacking or CharacterState.Type.Special)) IncrementAttackIntervalCounter();

        switch (m_actionState)
        {
            case CharacterState.Type.Appear or CharacterState.Type.Revival:
                if (m_isEndMotion) ChangeState(CharacterState.Type.Wait);
                break;
            case CharacterState.Type.Wait:
                WaitUpdate();
                break;
            case CharacterState.Type.Move:
                MoveUpdate();
                break;
            case CharacterState.Type.Attacking:
                UpdateAttacking();
                break;
            case CharacterState.Type.Stun:
                if (!Status.IsStun) ChangeState(CharacterState.Type.Wait);
                break;
            case CharacterState.Type.Petrifaction:
                if (!Status.IsValid(CharacterStatus.Type.Petrifaction)) ChangeState(CharacterState.Type.Wait);
                break;
            case CharacterState.Type.SpecialWait:
                UpdateSpecialWait();
                break;
            case CharacterState.Type.Special:
                m_specialAction.Action();
                if (m_isEndMotion) ChangeState(CharacterState.Type.Wait);
                break;
        }
    }
}
