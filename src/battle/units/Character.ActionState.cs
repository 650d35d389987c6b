using State = kvo.battle.CharacterState.Type;

namespace kvo.battle;

/// <summary>
/// The present state of a character. Others can request another state; it begins with the next step, when the present
/// one ends.
/// </summary>
public abstract partial class Character
{
    State m_actionState;
    State m_nextActionState;
    bool m_forceNextState;

    public State ActionState => m_actionState;

    /// <summary>Requests a state, which begins with the next step.</summary>
    /// <param name="force">Whether the state begins again if it is the present one.</param>
    public void ChangeState(State state, bool force = false)
    {
        // Something stronger, such as a stun or a special action, replaces an attack that a talent has asked for.
        if (m_forceNextState && !force) ForgetCall(state);
        m_nextActionState = state;
        m_forceNextState = force;
    }

    // What derived classes do in each state: an update in every step, and a start and an end around it.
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
        else if (m_specialAction.IsExistData
            && state is { specialActionNowPossible: true, specialActionNextPossible: true })
        {
            ChangeState(m_specialAction.IsActionReady ? State.Special : State.SpecialWait);
        }
        ChangeActionState();
    }

    /// <summary>Begins with the first state.</summary>
    void SetupActionState()
    {
        if (m_startState != State.None)
        {
            ChangeState(m_startState);
            m_startState = State.None;
        }
        else if (m_nextActionState == State.None)
        {
            ChangeState(State.Wait);
        }
        ChangeActionState();
    }

    void ChangeActionState()
    {
        var next = m_nextActionState;
        if (next == State.None || (next == m_actionState && !m_forceNextState)) return;

        m_forceNextState = false;
        EndState(next);
        m_actionState = next;
        m_nextActionState = State.None;
        ChangeAnimation(next);
        StartState();
    }

    void EndState(State next)
    {
        switch (m_actionState)
        {
            case State.Appear:
                UpdateActiveCollider(true);
                break;
            case State.Move:
                MoveEnd();
                break;
            case State.Attacking:
                EndAttacking(next);
                break;
            case State.Revival:
                UpdateActiveCollider(true);
                m_extraMotionId = InvalidExtraMotionId;
                break;
            case State.SpecialWait:
                if (next != State.Special) m_specialAction.Deallocate();
                break;
            case State.Special:
                ResetAttackData();
                PrepareNextSpecialAction();
                break;
        }
    }

    void StartState()
    {
        switch (m_actionState)
        {
            case State.Appear:
                UpdateActiveCollider(!m_isAppInvincible);
                break;
            case State.Move:
                MoveStart();
                break;
            case State.Attacking:
                StartAttacking();
                break;
            case State.Revival:
                UpdateActiveCollider(false);
                break;
        }
    }

    /// <summary>Called at the end of a step. States that are requested here begin with the next one.</summary>
    void UpdateActionState()
    {
        if (m_actionState is not (State.Attacking or State.Special)) IncrementAttackIntervalCounter();
        // A talent has asked for an attack, which begins with the next step, even if the present state ends now.
        if (m_forceNextState) return;

        switch (m_actionState)
        {
            case State.Appear or State.Revival:
                if (m_isEndMotion) ChangeState(State.Wait);
                break;
            case State.Wait:
                WaitUpdate();
                break;
            case State.Move:
                MoveUpdate();
                break;
            case State.Attacking:
                UpdateAttacking();
                break;
            case State.Stun:
                if (!Status.IsStun) ChangeState(State.Wait);
                break;
            case State.Petrifaction:
                if (!Status.IsValid(CharacterStatus.Type.Petrifaction)) ChangeState(State.Wait);
                break;
            case State.SpecialWait:
                UpdateSpecialWait();
                break;
            case State.Special:
                m_specialAction.Action();
                if (m_isEndMotion) ChangeState(State.Wait);
                break;
        }
    }
}
