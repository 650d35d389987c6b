/*
 * Plays named motions on a SkeletonView and runs the waiting end callbacks when the current one
 * completes. Create binds the view and subscribes to its Completed event. ChangeAnimation then
 * remembers the name it started, and OnCompleted compares each completed entry with it. Without a
 * view, motion and color changes do nothing.
 */
namespace kvo.client.battle.presentation;

/// <summary>A figure on a canvas.</summary>
public sealed class SkeletonUIDrawObject : GeneralDrawObject
{
    SkeletonView? mSkeletonGraphic;
    string? mNowSkeletonAnimationName;

    protected override bool IsSupportAnimation => true;

    public SkeletonView? GetSkeletonGraphic() => mSkeletonGraphic;

    public static SkeletonUIDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        var made = createObject.GetOrAdd<SkeletonUIDrawObject>();
        var graphic = createObject.Get<SkeletonView>();
        // Subscribes only to a view that isn't bound yet; otherwise a second Create on the same
        // object would handle each completion twice.
        if (graphic != made.mSkeletonGraphic && graphic != null) graphic.Completed += made.OnCompleted;
        made.mSkeletonGraphic = graphic;
        return made;
    }

    public override void ChangeAnimation(string animName) => ChangeAnimation(animName, mSkeletonGraphic?.IsLoopByDefault ?? false);

    public override void ChangeAnimation(string animName, bool loop) => ChangeAnimation(animName, loop, instant: false);

    public override void ChangeAnimation(string animName, bool loop, bool instant)
    {
        if (mSkeletonGraphic == null) return;

        try
        {
            mSkeletonGraphic.SetMotion(animName, loop);
            mNowSkeletonAnimationName = animName;
            mSkeletonGraphic.Speed = 1f;
            // Drops callbacks that waited for the previous motion, except while
            // IsDoingAnimationEndCall is set.
            if (!IsDoingAnimationEndCall) ClearAnimationEndCallList();
            if (instant) mSkeletonGraphic.Advance(0f);
        }
        catch (ArgumentException error)
        {
            // With the name cleared, no named completion can match any more, so the waiting
            // callbacks are run here instead.
            mNowSkeletonAnimationName = null;
            Log.Error(error.Message);
            ActionAnimationEndCall();
        }
    }

    public override void AddAnimationEndCall(Action? endCall)
    {
        // Before the first motion, or after a failed change, the callback is discarded without
        // being called.
        if (mNowSkeletonAnimationName != null) base.AddAnimationEndCall(endCall);
    }

    public override Color GetColor() => mSkeletonGraphic?.Color ?? Color.White;

    public override void SetColor(Color color)
    {
        if (mSkeletonGraphic != null) mSkeletonGraphic.Color = color;
    }

    protected override void OnEnable() => mSkeletonGraphic?.Advance(0f);

    void OnCompleted(MotionEntry entry)
    {
        if (entry.Name == mNowSkeletonAnimationName) ActionAnimationEndCall();
    }
}
