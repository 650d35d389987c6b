/*
 * Listens from the first frame to the figure below this object and, on a "PlayMotion" event,
 * starts the motion named in its text on the target, repeating if its number is 1.
 */
namespace kvo.client.ui;

/// <summary>Lets one figure's motion start motions of another.</summary>
public sealed class TrackingSkeletonMotion : Component
{
    const string EventName = "PlayMotion";

    [Template] SkeletonDrawObject? m_Target = null;

    public SkeletonDrawObject? Target { set => m_Target = value; }

    protected override void OnFirstFrame() => Object.GetBelow<SkeletonView>()?.Happened += OnHappened;

    void OnHappened(MotionEntry entry, SkeletonEvent motionEvent)
    {
        if (motionEvent.name == EventName && Life.IsAlive(m_Target))
            m_Target.ChangeAnimation(motionEvent.text, motionEvent.number == 1, instant: true);
    }
}
