namespace kvo.client.ui;

/// <summary>
/// Plays a sound when a motion or control of the template asks for it, or whenever the template appears.
/// </summary>
public sealed class cPlaySe : Component
{
    [Template] int m_number;
    [Template] bool m_playOnEnable;

    public void Play() => PlaySe(m_number);

    public void PlaySe(int id)
    {
        // A picture of a single template has no sounds.
        if (SoundManager.Exists) SoundManager.Instance.PlaySe(id);
    }

    protected override void OnEnable()
    {
        if (m_playOnEnable) Play();
    }
}
