namespace kvo.client.ui;

/// <summary>Chooses the colours between which a figure is faded.</summary>
public sealed class cTimelineSkeletonFadeProxyRegister : cTimelineProxyRegisterBase<ColorClip, Color>
{
    protected override void DoSetData(ColorClip clip, Color start, Color end)
    {
        clip.From = start;
        clip.To = end;
    }
}
