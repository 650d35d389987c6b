/*
 * Wraps a SkeletonView as a drawable figure and adds motion control, end callbacks and events
 * within a motion. Create attaches the component and binds it to the view, whose Completed and
 * Happened events then drive the callbacks. The ChangeAnimation overloads all lead to the one with
 * a bool loop and instant, which starts the motion and remembers its name. That name decides which
 * completions count and whether end callbacks are accepted. Without a view, the setters do nothing
 * and the getters return defaults.
 */
namespace kvo.client.battle.presentation;

/// <summary>A figure in the world: units, enemies, tokens, standing pictures.</summary>
public sealed class SkeletonDrawObject : GeneralDrawObject
{
    public enum LoopType
    {
        None = 0,
        Normal = 1,

        /// <summary>Plays the beginning once, then repeats what lies between the events LOOP_START and LOOP_END.</summary>
        Midway = 2,
    }

    const string SeparateShadowName = "shadow";
    const string SkinName = "Skin_";

    SkeletonView? m_skeletonAnimation;
    /// <summary>
    /// Null until a motion has started, and again after one has failed to start.
    /// </summary>
    string? m_nowSkeletonAnimationName;
    Action<SkeletonEvent>? m_skeletonInEventCall;
    /// <summary>
    /// Time of the last LOOP_START event in a midway motion; 0 until one has happened, so LOOP_END
    /// would then jump to the beginning.
    /// </summary>
    float mLoopStartTiming;
    /// <summary>
    /// Kept here because each new motion sets the view's speed again from it.
    /// </summary>
    float mTimeScale = 1f;

    protected override bool IsSupportAnimation => true;

    public SkeletonView? GetSkeletonAnimation() => m_skeletonAnimation;

    public static SkeletonDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        // Calling Create again for the same object yields the same component, and Bind then leaves
        // the view's events alone.
        var made = createObject.GetOrAdd<SkeletonDrawObject>();
        made.Bind(createObject.Get<SkeletonView>());
        // The shadow is an object of its own, so that its owner can leave it on the ground.
        if (createObject.Find("0") is { } shadow) made.SeparateObject[SeparateShadowName] = shadow;
        return made;
    }

    public override void ChangeAnimation(string animName) => ChangeAnimation(animName, m_skeletonAnimation?.IsLoopByDefault ?? false);

    public override void ChangeAnimation(string animName, bool loop) => ChangeAnimation(animName, loop, instant: false);

    public override void ChangeAnimation(string animName, bool loop, bool instant)
    {
        if (m_skeletonAnimation == null) return;

        try
        {
            m_skeletonAnimation.SetMotion(animName, loop);
            m_nowSkeletonAnimationName = animName;
            m_skeletonAnimation.Speed = mTimeScale;
            // Callbacks waiting for the previous motion are dropped, unless this change comes from
            // within an end callback while the list is being worked through.
            if (!IsDoingAnimationEndCall) ClearAnimationEndCallList();
            if (instant) m_skeletonAnimation.Advance(0f);
        }
        catch (ArgumentException error)
        {
            // Nobody must wait for a motion that never ends.
            m_nowSkeletonAnimationName = null;
            Log.Error(error.Message);
            // The name is already null here, so a callback that registers another end call without
            // starting a motion is ignored.
            ActionAnimationEndCall();
        }
    }

    public void ChangeAnimation(string animName, LoopType loopType, bool instant)
    {
        // This drops every event handler, not just the midway one, so callers add their own after
        // this call. The overloads with a bool loop keep the handlers.
        m_skeletonInEventCall = null;
        mLoopStartTiming = 0f;
        // With LOOP_START at 0.5 and LOOP_END at 2, the motion runs from 0 to 2, jumps back to 0.5
        // and repeats that stretch.
        if (loopType == LoopType.Midway)
            AddNextInAnimationEvent(happening =>
            {
                if (happening.name == "LOOP_START") mLoopStartTiming = happening.time;
                else if (happening.name == "LOOP_END") SetTrackTime(mLoopStartTiming);
            });
        // Midway passes false for loop, since the jump at LOOP_END does the repeating.
        ChangeAnimation(animName, loopType == LoopType.Normal, instant);
    }

    public void AddNextInAnimationEvent(Action<SkeletonEvent> set) => m_skeletonInEventCall += set;

    public void SetTrackTime(float time)
    {
        if (m_skeletonAnimation?.Current is not { } entry) return;

        entry.Time = time;
        // Advancing by zero passes no time, but lets the view take up the new position now.
        m_skeletonAnimation.Advance(0f);
    }

    /// <summary>For a looping motion the end of its first round counts. Without a motion nobody is ever called.</summary>
    public override void AddAnimationEndCall(Action? endCall)
    {
        if (m_nowSkeletonAnimationName != null) base.AddAnimationEndCall(endCall);
    }

    public override Color GetColor() => m_skeletonAnimation?.Color ?? Color.White;

    public override void SetColor(Color color)
    {
        if (m_skeletonAnimation != null) m_skeletonAnimation.Color = color;
    }

    public override int GetOrderInLayer() => m_skeletonAnimation?.Order ?? 0;

    public override void SetOrderInLayer(int set)
    {
        if (m_skeletonAnimation != null) m_skeletonAnimation.Order = set;
    }

    public override void ChangeTimeScale(float timeScale)
    {
        mTimeScale = timeScale;
        if (m_skeletonAnimation != null) m_skeletonAnimation.Speed = timeScale;
    }

    /// <summary>
    /// Pausing uses StateSpeed and leaves Speed alone, so a time scale of 2 still holds after
    /// ResumeAnim.
    /// </summary>
    public override void PauseAnim() => SetStateSpeed(0f);
    public override void ResumeAnim() => SetStateSpeed(1f);

    public override void LookAtRight(bool lookAtRight)
    {
        // This comes first because the loop copies the scale that Place has afterwards. Parts
        // still parented to this object are skipped, as they inherit its scale.
        base.LookAtRight(lookAtRight);
        // What stands apart turns and grows with its owner.
        foreach (var separate in SeparateObject.Values)
            if (separate.Parent != Object) separate.Place.LocalScale = Place.LocalScale;
    }

    /// <summary>Another look for the whole figure: petrified ones turn grey.</summary>
    public void ChangeShader(Material? shader)
    {
        // The figure gets its own copy, so the caller's material isn't shared with it.
        if (m_skeletonAnimation != null) m_skeletonAnimation.Material = shader?.Copy();
    }

    public void RestoreShader() => ChangeShader(null);

    public void ChangeSlotAttachment(string slotName, string attachmentName) =>
        m_skeletonAnimation?.Skeleton?.SetAttachment(slotName, attachmentName);

    public bool HasSlotAttachment(string slotName, string attachmentName) =>
        m_skeletonAnimation?.Skeleton?.HasAttachment(slotName, attachmentName) ?? false;

    /// <summary>
    /// Index 2 selects the skin "Skin_2".
    /// </summary>
    public void ChangeSkin(int index) => m_skeletonAnimation?.Skeleton?.SetSkin(SkinName + index);

    public void SetMask(MaskUse maskType)
    {
        if (m_skeletonAnimation != null) m_skeletonAnimation.MaskUse = maskType;
    }

    protected override void OnEnable() => m_skeletonAnimation?.Advance(0f);

    /// <summary>
    /// A changed look doesn't survive disabling; whoever still wants it must set it again.
    /// </summary>
    protected override void OnDisable() => RestoreShader();

    void Bind(SkeletonView? figure)
    {
        // Binding the same view twice would subscribe twice and report each completion twice.
        if (m_skeletonAnimation == figure) return;

        m_skeletonAnimation = figure;
        if (figure == null) return;

        figure.Completed += OnCompleted;
        // The field is read when the event happens, so handlers added after binding are reached
        // too.
        figure.Happened += (_, happening) => m_skeletonInEventCall?.Invoke(happening);
    }

    void OnCompleted(MotionEntry entry)
    {
        // Completions of a motion other than the one started last don't release the waiting
        // callbacks.
        if (entry.Name == m_nowSkeletonAnimationName) ActionAnimationEndCall();
    }

    void SetStateSpeed(float speed)
    {
        if (m_skeletonAnimation != null) m_skeletonAnimation.StateSpeed = speed;
    }
}
