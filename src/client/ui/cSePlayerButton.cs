namespace kvo.client.ui;

/// <summary>Lets the button beside it sound when it is pressed.</summary>
public sealed class cSePlayerButton : Component
{
    [Template] public int m_seName = (int)ExtraDefine.Se.SeButton;

    protected override void OnFirstFrame() => Get<Button>()?.Click.Add(() => SoundManager.Instance.PlaySe(m_seName));
}
