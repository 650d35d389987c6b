namespace kvo.battle;

/// <summary>The motion of each state, and its end, for which some states wait.</summary>
public abstract partial class Character
{
    bool m_isEndMotion;

    /// <summary>His last motion goes on for as long as he is seen.</summary>
    protected bool m_isLoopLostMotion;

    // Made once: motions begin all the time.
    Action EndMotionCall => field ??= () => m_isEndMotion = true;
    Action EndSpecialMotionCall => field ??= EndSpecialMotion;

    /// <summary>He waits in another pose, because a skill has begun or ended.</summary>
    public void ResetWaitMotion()
    {
        if (m_actionState == CharacterState.Type.Wait) ChangeAnimation(CharacterState.Type.Wait);
    }

    /// <summary>After a motion that a quest made him play: the one of his state begins anew.</summary>
    public void RestartMotion() => ChangeAnimation(m_actionState);

    protected virtual string GetSkeletonAnimName(CharacterState.Type state) => state switch
    {
        CharacterState.Type.Special => m_specialAction.MainAnimName,
        CharacterState.Type.SpecialWait => m_specialAction.WaitAnimName,
        _ => CharacterState.GetData(state).animName,
    };

    InGameObjectData.LoopType GetSkeletonAnimLoopType(CharacterState.Type state)
    {
        bool isHeld = (state == CharacterState.Type.Lost && m_isLoopLostMotion) || (state == CharacterState.Type.Special && m_specialAction.IsSetAttackTime);
        return isHeld ? InGameObjectData.LoopType.Midway : CharacterState.GetData(state).loopType;
    }

    // Hot: whoever walks asks for it in every step.
    void ChangeAnimation(CharacterState.Type state)
    {
        string animName = GetSkeletonAnimName(state);
        bool isRestarted = state is CharacterState.Type.Attacking or CharacterState.Type.Revival or CharacterState.Type.Lost or CharacterState.Type.BlowOff;
        if (!isRestarted && InGameObjectData.CheckSameNowAnim(animName)) return;

        InGameObjectData.ChangeAnimation(animName, GetSkeletonAnimLoopType(state));
        if (m_modeChangeTargetAnimation == state) InGameObjectData.SetTrackTime(m_modeChangeTrackTime);
        m_modeChangeTargetAnimation = CharacterState.Type.None;
        m_modeChangeBeforeAnimation = state;
        m_isEndMotion = false;
        WatchEndOfMotion(state);
    }

    void WatchEndOfMotion(CharacterState.Type state)
    {
        switch (state)
        {
            case CharacterState.Type.Appear or CharacterState.Type.Attacking or CharacterState.Type.Revival:
                InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(EndMotionCall, removeAfterCall: true);
                break;
            case CharacterState.Type.Special:
                InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(EndSpecialMotionCall, removeAfterCall: !m_specialAction.IsSetAttackTime);
                break;
            case CharacterState.Type.Lost:
                if (m_lostCause != LostCause.None) DestroyObject(LostDestroyType, EndMotionCall);
                break;
            case CharacterState.Type.BlowOff:
                m_blowOffSteps = 0;
                break;
        }
    }

    void EndSpecialMotion()
    {
        if (m_specialAction.IsActionAttackEnd) m_isEndMotion = true;
    }
}
