using State = kvo.battle.CharacterState.Type;

namespace kvo.battle;

/// <summary>The motion of each state, and its end, for which some states wait.</summary>
public abstract partial class Character
{
    bool m_isEndMotion;

    /// <summary>Whether the last motion repeats as long as the character is visible.</summary>
    protected bool m_isLoopLostMotion;

    // Created once, because motions begin all the time.
    readonly Action m_endMotionCall;
    readonly Action m_endSpecialMotionCall;

    /// <summary>Changes the waiting pose when a skill has begun or ended.</summary>
    public void ResetWaitMotion()
    {
        if (m_actionState == State.Wait) ChangeAnimation(State.Wait);
    }

    /// <summary>
    /// Begins the motion of the present state again, after a quest has let the character play another one.
    /// </summary>
    public void RestartMotion() => ChangeAnimation(m_actionState);

    protected virtual string GetSkeletonAnimName(State state) => state switch
    {
        State.Special => m_specialAction.MainAnimName,
        State.SpecialWait => m_specialAction.WaitAnimName,
        _ => CharacterState.GetData(state).animName,
    };

    InGameObjectData.LoopType GetSkeletonAnimLoopType(State state)
    {
        bool goesOn = state switch
        {
            State.Lost => m_isLoopLostMotion,
            State.Special => m_specialAction.IsSetAttackTime,
            _ => false,
        };
        return goesOn ? InGameObjectData.LoopType.Midway : CharacterState.GetData(state).loopType;
    }

    // Hot: everybody who walks, in every step.
    void ChangeAnimation(State state)
    {
        string animName = GetSkeletonAnimName(state);
        bool isRestarted = state is State.Attacking or State.Revival or State.Lost or State.BlowOff;
        if (!isRestarted && InGameObjectData.CheckSameNowAnim(animName)) return;

        InGameObjectData.ChangeAnimation(animName, GetSkeletonAnimLoopType(state));
        if (m_modeChangeTargetAnimation == state) InGameObjectData.SetTrackTime(m_modeChangeTrackTime);
        m_modeChangeTargetAnimation = State.None;
        m_modeChangeBeforeAnimation = state;
        m_isEndMotion = false;
        WatchEndOfMotion(state);
    }

    void WatchEndOfMotion(State state)
    {
        switch (state)
        {
            case State.Appear or State.Attacking or State.Revival:
                InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(m_endMotionCall, removeAfterCall: true);
                break;
            case State.Special:
                InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(
                    m_endSpecialMotionCall, removeAfterCall: !m_specialAction.IsSetAttackTime);
                break;
            case State.Lost:
                DestroyObject(LostDestroyType, m_endMotionCall);
                break;
            case State.BlowOff:
                m_blowOffSteps = 0;
                break;
        }
    }

    void EndSpecialMotion()
    {
        if (m_specialAction.IsActionAttackEnd) m_isEndMotion = true;
    }
}
