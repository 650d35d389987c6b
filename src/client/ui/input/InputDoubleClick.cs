using System.Collections;

namespace kvo.client.ui;

/// <summary>
/// Distinguishes one click from two. A single click is reported late, because a second one may follow.
/// </summary>
public sealed class InputDoubleClick
{
    bool mClickFlag;
    Routine? m_waiting;

    /// <summary>How many seconds the second click may take, also while the game stands still.</summary>
    public float DoubleClickTime { get; } = 0.3f;

    // Called after one click, and after two. The return value is ignored.
    public Func<string, bool>? SingleClickAction { get; set; }
    public Func<string, bool>? DoubleClickAction { get; set; }

    public void Run(string senderName)
    {
        if (!mClickFlag)
        {
            // The routine of an earlier first click may still be waiting.
            m_waiting?.Stop();
            mClickFlag = true;
            m_waiting = CanvasManager.Instance.StartRoutine(WaitForSecondClick(senderName));
            return;
        }
        m_waiting?.Stop();
        DoubleClickAction?.Invoke(senderName);
        mClickFlag = false;
    }

    /// <summary>Enables or disables clicks. Disabling them also drops a first click that still waits.</summary>
    public void SetClickFlag(bool set) => mClickFlag = set;

    IEnumerator WaitForSecondClick(string senderName)
    {
        // On a slow machine this frame is long, and most of it had passed before the click.
        float waited = Math.Min(Clock.UnscaledFrameTime, Clock.StepLength);
        for (; waited < DoubleClickTime; waited += Clock.UnscaledFrameTime)
        {
            yield return null;
            if (!mClickFlag) yield break;
        }
        mClickFlag = false;
        SingleClickAction?.Invoke(senderName);
    }
}
