/*
 * Sets the target's position between two placements on each advance, along an easing curve. The
 * placements come from the template or, through SetData of the proxy register, from code; until
 * both are set, the target stays where it is.
 */
namespace kvo.client.ui;

/// <summary>Moves the target from the place of one object to that of another during the clip.</summary>
public sealed class cTimelineTransformTweenClip : TimelineClip
{
    [Template] Placement? m_startLocation = null;
    [Template] Placement? m_endLocation = null;
    [Template] Ease m_ease;

    public Placement? StartLocation { get => m_startLocation; set => m_startLocation = value; }
    public Placement? EndLocation { get => m_endLocation; set => m_endLocation = value; }

    protected override void OnAdvance(SceneObject? target, float time, float length)
    {
        if (!Life.IsAlive(target) || m_startLocation == null || m_endLocation == null) return;

        // The clamped share of the clip's time is eased, and a clip without length goes straight
        // to the end.
        float rate = m_ease.Apply(length > 0f ? Math.Clamp(time / length, 0f, 1f) : 1f);
        // Both positions are read anew on each advance, so the path follows placements that move
        // meanwhile.
        target.Place.Position = Vector3.Lerp(m_startLocation.Position, m_endLocation.Position, rate);
    }
}

public sealed class cTimelineTransformTweenProxyRegister
    : cTimelineProxyRegisterBase<cTimelineTransformTweenClip, Placement>
{
    protected override void DoSetData(cTimelineTransformTweenClip clip, Placement start, Placement end)
    {
        clip.StartLocation = start;
        clip.EndLocation = end;
    }
}
