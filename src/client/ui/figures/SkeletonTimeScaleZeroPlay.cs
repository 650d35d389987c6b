namespace kvo.client.ui;

/// <summary>Keeps the figure beside it moving while the game stands still.</summary>
public sealed class SkeletonTimeScaleZeroPlay : Component
{
    protected override void OnFrame()
    {
        if (Clock.Scale <= 0.0001f) Get<SkeletonView>()?.Advance(Clock.UnscaledFrameTime);
    }
}
