namespace kvo.client.ui;

/// <summary>
/// Lets one timeline fade the texts of all icons in a list. Icons that share a place for several texts show the next
/// one at the same time, also those that the list creates later.
/// </summary>
public sealed class cTimelineIconPartsFadeController : Component
{
    readonly List<IconFadeBase> m_fadeBaseList = [];
    int m_turn;
    float m_alpha = 1f;

    public void Regist(IconFadeBase? fadeBase)
    {
        if (fadeBase == null || m_fadeBaseList.Contains(fadeBase)) return;

        m_fadeBaseList.Add(fadeBase);
        fadeBase.Show(m_turn, m_alpha);
    }

    public void OnGraphStart()
    {
        m_fadeBaseList.RemoveAll(static parts => !parts.IsAlive);
        m_turn = 0;
    }

    /// <param name="rate">How much of the clip is over, from 0 to 1.</param>
    public void PrepareFrame(float start, float end, float rate) => Show(float.Lerp(start, end, rate));

    /// <summary>Called at the end of a clip: the next text is shown.</summary>
    public void OnBehaviourPause(float start, float end)
    {
        m_turn++;
        Show(end);
    }

    void Show(float alpha)
    {
        m_alpha = Math.Clamp(alpha, 0f, 1f);
        foreach (var parts in m_fadeBaseList)
            if (parts.IsAlive) parts.Show(m_turn, m_alpha);
    }
}
