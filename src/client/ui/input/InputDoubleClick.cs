using System.Collections;

namespace kvo.client.ui;

/// <summary>Tells one click from two. The first one is told late, because a second may follow.</summary>
public sealed class InputDoubleClick
{
    bool mClickFlag;
    Routine? m_waiting;

    /// <summary>How many seconds there are for the second click, also while the game stands still.</summary>
    public float DoubleClickTime { get; } = 0.3f;

    // The calls for one click and for two. What they answer counts for nobody.
    public Func<string, bool>? SingleClickAction { get; set; }
    public Func<string, bool>? DoubleClickAction { get; set; }

    public void Run(string senderName)
    {
        if (!mClickFlag)
        {
            // One that was dropped may still be waiting.
            m_waiting?.Stop();
            mClickFlag = true;
            m_waiting = CanvasManager.Instance.StartRoutine(WaitForSecondClick(senderName));
            return;
        }
        m_waiting?.Stop();
        DoubleClickAction?.Invoke(senderName);
        mClickFlag = false;
    }

    /// <summary>Switches clicks on or off. Off drops a first click that still waits.</summary>
    public void SetClickFlag(bool set) => mClickFlag = set;

    IEnumerator WaitForSecondClick(string senderName)
    {
        for (float waited = Clock.UnscaledFrameTime; waited < DoubleClickTime; waited += Clock.UnscaledFrameTime)
        {
            yield return null;
            if (!mClickFlag) yield break;
        }
        mClickFlag = false;
        SingleClickAction?.Invoke(senderName);
    }
}
