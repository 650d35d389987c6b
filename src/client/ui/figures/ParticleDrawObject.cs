/*
 * Drives the particle systems found below one object as a single effect. Colour, looping and clock
 * go to the whole list, while pausing, restarting and the test for the end go through its first
 * system. Create collects the systems and must run before the other calls have anything to act on.
 * From then on ActUpdate watches for the end, reports it and removes the object unless
 * SetEndDestroy turned that off.
 */
namespace kvo.client.ui;

/// <summary>A particle effect. It ends when its last particle has disappeared, and is removed then.</summary>
public sealed class ParticleDrawObject : GeneralDrawObject
{
    Particles? mParticleSystem;
    List<Particles> mChildParticleSystem = [];
    bool mIgnoreTimeScaleFlag;
    bool mIsEndDestroy = true;
    bool mIsTimeScaleStop;

    protected override bool IsSupportAnimation => true;

    public static ParticleDrawObject? Create(SceneObject? createObject)
    {
        if (createObject == null) return null;

        var made = createObject.GetOrAdd<ParticleDrawObject>();
        made.mChildParticleSystem = createObject.GetAllBelow<Particles>();
        made.mParticleSystem = made.mChildParticleSystem.FirstOrDefault();
        // Applied once here because the systems were only just collected, so an earlier clock
        // change couldn't have reached them.
        made.ActClock(made.InnerClock);
        return made;
    }

    /// <summary>Changes the colour of new particles.</summary>
    public override void SetColor(Color color)
    {
        foreach (var system in mChildParticleSystem) system.Color = color;
    }

    public override Color GetColor() => mParticleSystem?.Color ?? Color.White;

    public override void SetLoopFlag(bool set)
    {
        foreach (var system in mChildParticleSystem) system.IsLoop = set;
    }

    public override bool GetLoopFlag() => mParticleSystem?.IsLoop ?? false;

    public void SetEndDestroy(bool set) => mIsEndDestroy = set;

    /// <summary>Whether the effect goes on while the game stands still.</summary>
    public void SetIgnoreTimeScaleFlag(bool set)
    {
        mIgnoreTimeScaleFlag = set;
        ActClock(InnerClock);
    }

    /// <summary>Stops new particles. The effect is removed when the last ones have disappeared.</summary>
    public void StopParticleSystem()
    {
        // Without a system ActUpdate returns early and would never remove the object, so it's
        // destroyed here directly.
        if (mParticleSystem != null) mParticleSystem.StopThrowing();
        else Object.Destroy();
    }

    public override void PauseAnim()
    {
        mIsTimeScaleStop = true;
        mParticleSystem?.Pause();
    }

    public override void ResumeAnim()
    {
        mIsTimeScaleStop = false;
        mParticleSystem?.Play();
    }

    protected override void OnFirstFrame()
    {
        // An effect that was paused before its first frame must not start here; ResumeAnim plays
        // it later.
        if (!mIsTimeScaleStop) mParticleSystem?.Restart();
    }

    protected override void ActClock(AnimationClock clock)
    {
        // The ignore flag wins over the clock that is passed in. Clearing the flag calls this
        // again with InnerClock, which brings the usual clock back.
        foreach (var system in mChildParticleSystem)
            system.ClockKind = mIgnoreTimeScaleFlag ? AnimationClock.Unscaled : clock;
    }

    protected override void ActUpdate()
    {
        if (mIsTimeScaleStop || mParticleSystem is null or { IsBusy: true }) return;

        // The end calls come before the removal, so that they run while the object still exists.
        ActionAnimationEndCall();
        if (mIsEndDestroy) Object.Destroy();
    }
}
