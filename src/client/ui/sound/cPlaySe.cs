namespace kvo.client.ui;

/// <summary>Lets motions and controls of a template make a sound.</summary>
public sealed class cPlaySe : Component
{
    [Template] int m_number;

    public void Play() => PlaySe(m_number);
    public void PlaySe(int id) => SoundManager.Instance.PlaySe(id);
}
