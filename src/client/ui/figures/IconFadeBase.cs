namespace kvo.client.ui;

/// <summary>Values on an icon that share one place. If there are several, they are shown in turn.</summary>
public abstract class IconFadeBase : Component
{
    /// <summary>One of the values that share the place.</summary>
    public class IconObjectFadeBase
    {
        FadeGroup m_base = null!;

        public FadeGroup Obj => m_base;

        /// <summary>Whether the value is shown.</summary>
        public bool Status { get; set; }
    }

    int m_loopNum;
    int m_loopMax = 1;

    public virtual List<IconObjectFadeBase> GetFadeObjects() => [];

    public void OnGraphStart()
    {
        m_loopNum = 0;
        m_loopMax = 1;
        for (int i = 2; i <= GetFadeObjects().Count; i++) m_loopMax *= i;
    }

    /// <param name="rate">How much of the clip is over, from 0 to 1.</param>
    public void PrepareFrame(float start, float end, float rate) =>
        Show(float.Lerp(start, end, Math.Clamp(rate, 0f, 1f)));

    /// <summary>Called at the end of a clip: the next value is shown.</summary>
    public void OnBehaviourPause(float start, float end)
    {
        m_loopNum = (m_loopNum + 1) % m_loopMax;
        Show(end);
    }

    void Show(float alpha)
    {
        var entries = GetFadeObjects();
        for (int i = 0; i < entries.Count; i++)
        {
            entries[i].Obj.Object.IsActive = entries.Count < 2 || i == m_loopNum % entries.Count;
            entries[i].Obj.Alpha = entries.Count < 2 ? 1f : alpha;
        }
    }
}
