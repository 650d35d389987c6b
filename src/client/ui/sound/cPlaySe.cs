namespace kvo.client.ui;

/// <summary>Lets motions and controls of a template make a sound, or the template itself whenever it appears.</summary>
public sealed class cPlaySe : Component
{
    [Template] int m_number;
    [Template] bool m_playOnEnable;

    public void Play() => PlaySe(m_number);
    public void PlaySe(int id) => SoundManager.Instance.PlaySe(id);

    protected override void OnEnable()
    {
        if (m_playOnEnable) Play();
    }
}
