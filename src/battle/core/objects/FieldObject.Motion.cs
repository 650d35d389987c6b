namespace kvo.battle;

/// <summary>Where it looks, and what it does with its limbs.</summary>
public abstract partial class FieldObject
{
    bool m_directionLock;
    bool m_invalidPauseAnimFlag;

    /// <summary>The clock of its motions, and how its figure leaves.</summary>
    public InGameObjectData InGameObjectData { get; } = new();

    public virtual bool IsLookAtRight => InGameObjectData.IsLookAtRight;

    public virtual void SetLookAtRight(bool lookRight)
    {
        if (!m_directionLock) InGameObjectData.LookAtRight(lookRight);
    }

    /// <summary>It keeps looking where it looks now.</summary>
    public void SetDirectionLock(bool isLocked) => m_directionLock = isLocked;

    /// <param name="endCall">Called once at the end of the motion; at once when the figure has no such motion.</param>
    public void ChangeAnimation(string animName, InGameObjectData.LoopType loopType, Action? endCall = null)
    {
        InGameObjectData.ChangeAnimation(animName, loopType);
        if (endCall is null) return;

        if (InGameObjectData.CheckSameNowAnim(animName))
            InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(endCall, removeAfterCall: true);
        else endCall();
    }

    public virtual void ResumeAnim() => InGameObjectData.ResumeAnim();

    public virtual void PauseAnim()
    {
        if (!m_invalidPauseAnimFlag) InGameObjectData.PauseAnim();
    }

    /// <summary>Its motion goes on while the clock stands still.</summary>
    /// <param name="influenceAnim">The motion goes on, or stops, at once.</param>
    public void SetInvalidPauseAnimFlag(bool isSet, bool influenceAnim)
    {
        m_invalidPauseAnimFlag = isSet;
        if (!influenceAnim) return;

        if (isSet) ResumeAnim();
        else PauseAnim();
    }

    /// <summary>In a held step: only who is marked for it moves.</summary>
    internal void ActionAnimInCaseOfInvalidPause()
    {
        if (m_invalidPauseAnimFlag) InGameObjectData.Action();
    }

    /// <summary>Calls at each event of that kind in a motion; false when that motion has its calls already.</summary>
    public bool AddInGameObjectEventIncludeKeyframeAction(
        string animName, InGameObjectEvent.EventType eventType, Action<SkeletonEvent?> call) =>
        InGameObjectData.GetInGameObjectEvent().AddKeyframeAction(animName, eventType, call);

    public void RemoveInGameObjectEventKeyframeActionByAnimName(string animName) =>
        InGameObjectData.GetInGameObjectEvent().RemoveKeyframeActionByAnimName(animName);

    /// <summary>The motion that plays now makes no more calls.</summary>
    public void ClearInGameObjectEventKeyframeActionList() =>
        InGameObjectData.GetInGameObjectEvent().ClearKeyFrameActionList();

    /// <summary>
    /// Seen from its place, in field units of a map of usual size; zero for a bone that the figure doesn't have.
    /// </summary>
    public Vector2 GetBonePosition(string boneName) =>
        InGameObjectData.FindBonePosition(boneName) is { } place ? place + FloatingPosition : Vector2.Zero;

    /// <param name="callback">Called when the figure is gone.</param>
    public void DestroyObject(InGameObjectData.DestroyType destroyType, Action? callback) =>
        InGameObjectData.DestroyObject(destroyType, callback);
}
