using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Three panels side by side: the previous, the present and the next one. The view always comes to rest on one of
/// them. At an end it jumps back to the middle and reports which end it was, so that its owner can show three others.
/// That makes it endless.
/// </summary>
public sealed class cLoopScrollRect : ScrollView
{
    const float MAX_SCROLL_VALUE = 0.99f;
    const float MIN_SCROLL_VALUE = 0.01f;
    const float HALF_SCROLL_VALUE = 0.475f;
    const float HALF_SCROLL_VALUE2 = 0.525f;
    const float Middle = 0.5f;

    /// <summary>At a higher speed the view doesn't snap to a panel yet.</summary>
    const float SnapSpeed = 1000f;

    /// <summary>How far a swipe has to go to change the panel.</summary>
    [Template] float m_threshold = 0.05f;
    PointerEvent? m_data;
    (float Target, float Share)? m_snap;
    Routine? m_snapCoroutine;
    float m_normalize;
    Action<bool>? m_onScrollMaxEvent;

    /// <summary>The running drag, or null.</summary>
    public PointerEvent? Data => m_data;

    /// <summary>Sets the callback for the ends: true for the right one, false for the left one.</summary>
    public void SetOnScrollMaxEvent(Action<bool>? action) => m_onScrollMaxEvent = action;

    public override void OnBeginDrag(PointerEvent pointer)
    {
        base.OnBeginDrag(pointer);
        m_data = pointer;
        EndSnap();
        m_normalize = HorizontalPosition;
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        m_data = null;
        float position = HorizontalPosition;
        float swipe = m_normalize - position;
        if (position is > 0.3f and < 0.75f && Math.Abs(swipe) > m_threshold)
        {
            SnapForce(swipe > 0f ? 0f : 1f);
            return;
        }
        if (Math.Abs(Velocity.X) < SnapSpeed) StartSnap(position >= 0.75f ? 1f : position <= 0.3f ? 0f : Middle, 0.3f);
    }

    /// <summary>Goes to the panel on the left (0) or on the right (1), unless it is on its way somewhere.</summary>
    public void SnapForce(float target)
    {
        if (m_snap == null) StartSnap(target, 0.75f);
    }

    /// <summary>Ends the present drag, so that the finger has to begin anew.</summary>
    public void ResetPressPosition() => m_data?.IsDragging = false;

    /// <param name="t">The share of the way that is left done in each frame.</param>
    public IEnumerator Snap(float target, float t)
    {
        while (HorizontalPosition != target)
        {
            float next = float.Lerp(HorizontalPosition, target, t);
            if (Math.Abs(target - next) < 0.005f)
            {
                HorizontalPosition = target;
                break;
            }
            HorizontalPosition = next;
            yield return null;
        }
        m_snap = null;
        m_snapCoroutine = null;
        StopMovement();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Horizontal = true;
        Vertical = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A movement that was cut off goes on.
        if (m_snap is { } snap && m_snapCoroutine is not { IsRunning: true }) StartSnap(snap.Target, snap.Share);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        if (m_snap != null) return;

        float position = HorizontalPosition;
        bool isAtEnd = position is >= MAX_SCROLL_VALUE or <= MIN_SCROLL_VALUE;
        if (!isAtEnd && (m_data != null || position is < HALF_SCROLL_VALUE or > HALF_SCROLL_VALUE2)) return;

        HorizontalPosition = Middle;
        StopMovement();
        ResetPressPosition();
        if (isAtEnd) m_onScrollMaxEvent?.Invoke(position >= MAX_SCROLL_VALUE);
    }

    void StartSnap(float target, float share)
    {
        m_snap = (target, share);
        m_snapCoroutine = StartRoutine(Snap(target, share));
    }

    void EndSnap()
    {
        m_snapCoroutine?.Stop();
        m_snapCoroutine = null;
        m_snap = null;
    }
}
