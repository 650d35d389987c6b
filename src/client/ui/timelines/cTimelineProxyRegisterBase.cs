namespace kvo.client.ui;

/// <summary>Lets code set the start and end values of a named clip before the timeline plays.</summary>
/// <typeparam name="TClip">The kind of clip.</typeparam>
/// <typeparam name="TValue">What it goes from and to.</typeparam>
public abstract class cTimelineProxyRegisterBase<TClip, TValue> : Component where TClip : TimelineClip
{
    [Template] TimelinePlayer m_timeline = null!;
    [Template] string m_trackName = "";
    [Template] string m_clipName = "";
    TClip? m_asset;

    public string TrackName => m_trackName;

    public void SetData(TValue start, TValue end)
    {
        m_asset ??= m_timeline.FindClip<TClip>(m_trackName, m_clipName);
        if (m_asset != null) DoSetData(m_asset, start, end);
    }

    protected abstract void DoSetData(TClip clip, TValue start, TValue end);
}
