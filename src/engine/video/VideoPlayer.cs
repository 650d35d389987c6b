using kvo.engine.ui;

namespace kvo.engine.video;

/// <summary>
/// Shows a film on a picture. The engine can't decode films, so they end after one frame, and those who wait for the
/// end continue.
/// </summary>
public sealed class VideoPlayer : Component
{
    bool m_isPlaying;

    public event Action? Ended;

    public string Address { get; set; } = "";
    public float Volume { get; set; } = 1f;
    public TextureView? View { get; set; }

    public void Play() => m_isPlaying = true;
    public void Stop() => m_isPlaying = false;

    protected override void OnFrame()
    {
        if (!m_isPlaying) return;

        m_isPlaying = false;
        Log.Info($"Films can't be shown: {Address}");
        Ended?.Invoke();
    }
}
