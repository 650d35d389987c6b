namespace kvo.client.ui;

/// <summary>Plays a sound when the button on the same object is pressed, or when its toggle changes.</summary>
public sealed class cSePlayerButton : Component
{
    [Template] public int m_seName = (int)ExtraDefine.Se.SeButton;

    public void SetSe(int id) => m_seName = id;

    public void Play() => SoundManager.Instance.PlaySe(m_seName);

    protected override void OnFirstFrame()
    {
        Get<Button>()?.Click.Add(Play);
        Get<Toggle>()?.Changed.Add(_ => Play());
    }
}
