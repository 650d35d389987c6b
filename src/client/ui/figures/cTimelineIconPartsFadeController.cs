namespace kvo.client.ui;

/// <summary>Lets one timeline fade the texts of all icons in a list.</summary>
public sealed class cTimelineIconPartsFadeController : Component
{
    readonly List<IconFadeBase> m_fadeBaseList = [];

    public void Regist(IconFadeBase? fadeBase)
    {
        if (fadeBase != null && !m_fadeBaseList.Contains(fadeBase)) m_fadeBaseList.Add(fadeBase);
    }

    public void OnGraphStart()
    {
        m_fadeBaseList.RemoveAll(static parts => !parts.IsAlive);
        foreach (var parts in m_fadeBaseList) parts.OnGraphStart();
    }

    public void PrepareFrame(float start, float end, float rate)
    {
        foreach (var parts in m_fadeBaseList)
            if (parts.IsAlive) parts.PrepareFrame(start, end, rate);
    }

    public void OnBehaviourPause(float start, float end)
    {
        foreach (var parts in m_fadeBaseList)
            if (parts.IsAlive) parts.OnBehaviourPause(start, end);
    }
}
