namespace kvo.client.ui;

/// <summary>
/// Wraps everything visible that the game moves, fades, animates or removes after a time. All times are update steps:
/// fixed steps, or frames after <see cref="SetFixedUpdateFlag"/> (false).
/// <para>This file holds what all kinds have in common, <c>GeneralDrawObject.Fade.cs</c> the fades. Each kind
/// overrides the operations for colour, order and animation that its renderer has; <see
/// cref="CreateGeneral(SceneObject)"/> picks the kind.</para>
/// </summary>
public partial class GeneralDrawObject : Component
{
    sealed class MoveParameter(Vector3 power, float time)
    {
        public float mMoveTime = time;
        public readonly Vector3 mMovePower = power;
    }

    readonly List<MoveParameter> mMoveParameter = [];
    float mLifeTime;
    bool mFixedUpdateFlag = true;
    bool mIsInitLookAtRight;
    bool mDoingAnimationEndCall;
    List<Action>? mAnimationEndCallList;
    Dictionary<string, SceneObject>? mSeparateDictionary;

    public bool IsLookAtRight { get; private set; }

    /// <summary>The parts that are drawn separately, such as a shadow, by their keys.</summary>
    public Dictionary<string, SceneObject> SeparateObject => mSeparateDictionary ??= [];

    public SceneObject? GetSeparateObject(string key) => mSeparateDictionary?[key];

    /// <summary>Whether it has animations that end, so that callers can wait for the end.</summary>
    protected virtual bool IsSupportAnimation => false;
    protected bool IsDoingAnimationEndCall => mDoingAnimationEndCall;

    public virtual void Setup() { }
    public virtual void SetSprite(Sprite? sprite) { }
    public virtual void SetSprite(string path) { }
    public virtual Color GetColor() => Color.White;
    public virtual void SetColor(Color color) { }
    public virtual void ChangeAnimation(string animName) { }
    public virtual void ChangeAnimation(string animName, bool loop) { }
    public virtual void ChangeAnimation(string animName, bool loop, bool instant) { }
    public virtual bool GetLoopFlag() => false;
    public virtual void SetLoopFlag(bool set) { }
    public virtual int GetOrderInLayer() => 0;
    public virtual void SetOrderInLayer(int set) { }
    public virtual void ChangeTimeScale(float timeScale) { }
    public virtual void ResumeAnim() { }
    public virtual void PauseAnim() { }
    public virtual void SetRaycast(bool bRaycast) { }
    protected virtual void ActClone(GeneralDrawObject cloneObject) { }
    protected virtual void ActUpdate() { }

    /// <summary>Animations inside use the same steps or frames, so that their end is noticed at once.</summary>
    protected AnimationClock InnerClock => mFixedUpdateFlag ? AnimationClock.Step : AnimationClock.Frame;

    protected virtual void ActClock(AnimationClock clock) { }

    /// <summary>Removes the object after a number of steps; 0 keeps it.</summary>
    public void SetLifetime(float set) => mLifeTime = set;

    /// <summary>
    /// Moves the object in a straight line by this much each step. Several movements add up. Time 0 never ends.
    /// </summary>
    public void SetMovePower(float x, float y, float z, float time) =>
        mMoveParameter.Add(new(new Vector3(x, y, z), time));

    public void SetFixedUpdateFlag(bool set)
    {
        mFixedUpdateFlag = set;
        ActClock(InnerClock);
    }

    /// <summary>Turns the figure to the right or left. Figures are drawn facing left.</summary>
    public virtual void LookAtRight(bool lookAtRight)
    {
        if (mIsInitLookAtRight && IsLookAtRight == lookAtRight) return;

        mIsInitLookAtRight = true;
        IsLookAtRight = lookAtRight;
        var scale = Place.LocalScale;
        Place.LocalScale = scale with { X = lookAtRight ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }

    /// <summary>
    /// Adds a callback for the end of the present animation. It comes once, and at once when nothing is animated.
    /// </summary>
    public virtual void AddAnimationEndCall(Action? endCall)
    {
        if (endCall == null) return;

        if (IsSupportAnimation) (mAnimationEndCallList ??= []).Add(endCall);
        else endCall();
    }

    /// <summary>
    /// A copy of the whole object. Caches keep one original that is switched off, and hand out copies.
    /// </summary>
    public GeneralDrawObject Clone()
    {
        var clone = CreateGeneral(Object.Copy());
        ActClone(clone);
        return clone;
    }

    /// <summary>Calls everybody who waits for the end of the animation. False when nobody did.</summary>
    protected bool ActionAnimationEndCall()
    {
        if (mAnimationEndCallList is not { } calls) return false;

        // A callback may begin the next animation and wait for its end.
        mAnimationEndCallList = null;
        mDoingAnimationEndCall = true;
        try
        {
            foreach (var call in calls) call();
        }
        finally { mDoingAnimationEndCall = false; }
        return true;
    }

    protected void ClearAnimationEndCallList() => mAnimationEndCallList = null;

    protected override void OnStep()
    {
        if (mFixedUpdateFlag) UpdateStep();
    }

    protected override void OnFrame()
    {
        if (!mFixedUpdateFlag) UpdateStep();
    }

    // Hot: everything visible, every step.
    void UpdateStep()
    {
        StepFade();
        if (mLifeTime > 0f)
        {
            mLifeTime -= 1f;
            if (mLifeTime <= 0f) Object.Destroy();
        }
        if (mMoveParameter.Count > 0) StepMoves();
        ActUpdate();
    }

    void StepMoves()
    {
        for (int i = 0; i < mMoveParameter.Count; i++)
        {
            var move = mMoveParameter[i];
            float part = 1f;
            if (move.mMoveTime > 0f)
            {
                move.mMoveTime -= 1f;
                if (move.mMoveTime <= 0f)
                {
                    // The last part of a step is moved as well.
                    mMoveParameter.RemoveAt(i--);
                    part = 1f + move.mMoveTime;
                }
            }
            Place.LocalPosition += move.mMovePower * part;
        }
    }
}
