/*
 * Adds to the shared motion handling what a figure in the world needs: events inside a motion,
 * loops over part of a motion, speed, separate parts and changes of look. Create binds the view,
 * and Bind subscribes to its events once. Each event is passed on to whatever listeners the
 * present motion has. Most setters do nothing while no view is bound.
 */
namespace kvo.client.ui;

/// <summary>A figure in the world: units, enemies, tokens, standing pictures.</summary>
public sealed class SkeletonDrawObject : SkeletonDrawObjectBase
{
    const string SeparateShadowName = "shadow";
    const string SkinName = "Skin_";

    Action<SkeletonEvent>? m_skeletonInEventCall;
    float mLoopStartTiming;
    /// <summary>
    /// Kept here as well as in the view, because the base class sets the speed anew from
    /// MotionSpeed whenever a motion begins.
    /// </summary>
    float mTimeScale = 1f;

    protected override float MotionSpeed => mTimeScale;

    public SkeletonView? GetSkeletonAnimation() => Figure;

    public static SkeletonDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        var made = createObject.GetOrAdd<SkeletonDrawObject>();
        made.Bind(createObject.Get<SkeletonView>());
        // The shadow is a separate object, so that it stays on the ground when its owner leaves it.
        if (createObject.Find("0") is { } shadow) made.SeparateObject[SeparateShadowName] = shadow;
        return made;
    }

    /// <summary>
    /// Drops the event listeners of the previous motion first, so AddNextInAnimationEvent must be
    /// called after this, not before. Midway plays the motion without the normal loop and jumps
    /// back by events: with LOOP_START at 0.5 s and LOOP_END at 2 s, the start plays once and then
    /// 0.5 to 2 repeats. If no LOOP_START has come, the jump goes to 0.
    /// </summary>
    public void ChangeAnimation(string animName, InGameObjectData.LoopType loopType, bool instant)
    {
        m_skeletonInEventCall = null;
        mLoopStartTiming = 0f;
        if (loopType == InGameObjectData.LoopType.Midway)
            AddNextInAnimationEvent(motionEvent =>
            {
                if (motionEvent.name == "LOOP_START") mLoopStartTiming = motionEvent.time;
                else if (motionEvent.name == "LOOP_END") SetTrackTime(mLoopStartTiming);
            });
        ChangeAnimation(animName, loopType == InGameObjectData.LoopType.Normal, instant);
    }

    public void AddNextInAnimationEvent(Action<SkeletonEvent> set) => m_skeletonInEventCall += set;

    public void SetTrackTime(float time)
    {
        if (Figure?.Current is not { } entry) return;

        entry.Time = time;
        // Advancing by zero applies the new time to the pose at once, without waiting for the next
        // frame.
        Figure.Advance(0f);
    }

    public override int GetOrderInLayer() => Figure?.Order ?? 0;

    public override void SetOrderInLayer(int set) => Figure?.Order = set;

    public override void ChangeTimeScale(float timeScale)
    {
        mTimeScale = timeScale;
        Figure?.Speed = timeScale;
    }

    /// <summary>
    /// Uses StateSpeed and not Speed, so a value from ChangeTimeScale survives pausing and
    /// resuming.
    /// </summary>
    public override void PauseAnim() => SetStateSpeed(0f);
    public override void ResumeAnim() => SetStateSpeed(1f);

    public override void LookAtRight(bool lookAtRight)
    {
        // Must come first, since the loop copies the scale that this call leaves. Parts still
        // directly below the object are skipped, as they already follow their parent's scale.
        base.LookAtRight(lookAtRight);
        // Separate parts turn and grow with their owner.
        foreach (var separate in SeparateObject.Values)
            if (separate.Parent != Object) separate.Place.LocalScale = Place.LocalScale;
    }

    /// <summary>Changes the look of the whole figure, for example to grey when it is petrified.</summary>
    public void ChangeShader(Material? shader) => Figure?.Material = shader?.Copy();

    public void RestoreShader() => ChangeShader(null);

    public void ChangeSlotAttachment(string slotName, string attachmentName) =>
        Figure?.Skeleton?.SetAttachment(slotName, attachmentName);

    public bool HasSlotAttachment(string slotName, string attachmentName) =>
        Figure?.Skeleton?.HasAttachment(slotName, attachmentName) ?? false;

    public void ChangeSkin(int index) => Figure?.Skeleton?.SetSkin(SkinName + index);

    public void SetMask(MaskUse maskType) => Figure?.MaskUse = maskType;

    /// <summary>
    /// A changed look doesn't outlast hiding; it has to be set again after the figure is shown.
    /// </summary>
    protected override void OnDisable() => RestoreShader();

    protected override void Bind(SkeletonView? figure)
    {
        // The comparison needs the old Figure, so it stands before base.Bind. Without it, a second
        // Create on the same object would subscribe again and each event would be passed on twice.
        if (figure != null && figure != Figure)
            figure.Happened += (_, motionEvent) => m_skeletonInEventCall?.Invoke(motionEvent);
        base.Bind(figure);
    }

    void SetStateSpeed(float speed) => Figure?.StateSpeed = speed;
}
