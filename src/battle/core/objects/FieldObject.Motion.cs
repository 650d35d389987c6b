namespace kvo.battle;

/// <summary>Where it looks, and what it does with its limbs.</summary>
public abstract partial class FieldObject
{
    /// <summary>The clock of its motions, and how its figure leaves.</summary>
    public InGameObjectData InGameObjectData => throw new NotImplementedException();

    public virtual void SetLookAtRight(bool lookRight) => throw new NotImplementedException();
    public virtual bool IsLookAtRight => throw new NotImplementedException();

    /// <summary>It keeps looking where it looks now.</summary>
    public void SetDirectionLock(bool isLocked) => throw new NotImplementedException();

    /// <param name="endCall">Called at the end of the motion, at once when the figure has no such motion.</param>
    public void ChangeAnimation(string animName, InGameObjectData.LoopType loopType, Action? endCall = null) => throw new NotImplementedException();

    public virtual void ResumeAnim() => throw new NotImplementedException();
    public virtual void PauseAnim() => throw new NotImplementedException();

    /// <summary>Its motion goes on while the clock stands still.</summary>
    public void SetInvalidPauseAnimFlag(bool isSet, bool influenceAnim) => throw new NotImplementedException();

    /// <summary>A held step: only who is marked for it moves.</summary>
    public void ActionAnimInCaseOfInvalidPause() => throw new NotImplementedException();

    /// <summary>Calls at each event of that kind in a motion; false when that motion has its calls already.</summary>
    public bool AddInGameObjectEventIncludeKeyframeAction(string animName, InGameObjectEvent.EventType eventType, Action<SkeletonEvent?> call) => throw new NotImplementedException();

    public void RemoveInGameObjectEventKeyframeActionByAnimName(string animName) => throw new NotImplementedException();

    /// <summary>The motion that plays now makes no more calls.</summary>
    public void ClearInGameObjectEventKeyframeActionList() => throw new NotImplementedException();

    /// <summary>Seen from its place, in field units of a map of usual size; zero for a bone that the figure doesn't have.</summary>
    public Vector2 GetBonePosition(string boneName) => throw new NotImplementedException();

    /// <param name="callback">Called when the figure is gone.</param>
    public void DestroyObject(InGameObjectData.DestroyType destroyType, Action? callback) => throw new NotImplementedException();
}
