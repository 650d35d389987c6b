namespace kvo.battle;

/// <summary>The direction and the motions of an object on the field.</summary>
public abstract partial class FieldObject
{
    bool m_directionLock;
    bool m_invalidPauseAnimFlag;

    /// <summary>The clock of its motions, and how its figure disappears.</summary>
    public InGameObjectData InGameObjectData { get; } = new();

    public virtual bool IsLookAtRight => InGameObjectData.IsLookAtRight;

    public virtual void SetLookAtRight(bool lookRight)
    {
        if (!m_directionLock) InGameObjectData.LookAtRight(lookRight);
    }

    /// <summary>Locks the direction in which it looks.</summary>
    public void SetDirectionLock(bool isLocked) => m_directionLock = isLocked;

    /// <param name="endCall">Called once at the end of the motion, and at once when the figure has no such
    /// motion.</param>
    public void ChangeAnimation(string animName, InGameObjectData.LoopType loopType, Action? endCall = null)
    {
        InGameObjectData.ChangeAnimation(animName, loopType);
        if (endCall is null) return;

        if (InGameObjectData.CheckSameNowAnim(animName))
            InGameObjectData.GetInGameObjectEvent().AddCompleteCheck(endCall, removeAfterCall: true);
        else endCall();
    }

    protected void ResumeAnim() => InGameObjectData.ResumeAnim();

    protected void PauseAnim()
    {
        if (!m_invalidPauseAnimFlag) InGameObjectData.PauseAnim();
    }

    /// <summary>Marks the object, so that its motion continues while the clock stands still.</summary>
    public void SetInvalidPauseAnimFlag(bool isSet) => m_invalidPauseAnimFlag = isSet;

    /// <summary>Called in a held step: only marked objects move.</summary>
    internal void ActionAnimInCaseOfInvalidPause()
    {
        if (m_invalidPauseAnimFlag) InGameObjectData.Action();
    }

    /// <summary>
    /// Adds a callback for each event of this kind in a motion. False when the motion has such callbacks already.
    /// </summary>
    public bool AddInGameObjectEventIncludeKeyframeAction(
        string animName, InGameObjectEvent.EventType eventType, Action<SkeletonEvent?> call) =>
        InGameObjectData.GetInGameObjectEvent().AddKeyframeAction(animName, eventType, call);

    public void RemoveInGameObjectEventKeyframeActionByAnimName(string animName) =>
        InGameObjectData.GetInGameObjectEvent().RemoveKeyframeActionByAnimName(animName);

    /// <summary>Removes the remaining callbacks of the present motion.</summary>
    public void ClearInGameObjectEventKeyframeActionList() =>
        InGameObjectData.GetInGameObjectEvent().ClearKeyFrameActionList();

    /// <summary>
    /// The place of a bone, relative to the object, in field units of a map of usual size. Zero if the figure has no
    /// such bone.
    /// </summary>
    public Vector2 GetBonePosition(string boneName) =>
        InGameObjectData.FindBonePosition(boneName) is { } place ? place + FloatingPosition : Vector2.Zero;

    /// <param name="callback">Called when the figure has disappeared.</param>
    public void DestroyObject(InGameObjectData.DestroyType destroyType, Action? callback) =>
        InGameObjectData.DestroyObject(destroyType, callback);
}
