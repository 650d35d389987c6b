namespace kvo.client.ui;

/// <summary>The icon of an enemy.</summary>
public sealed class EnemyIcon : SummonIcon
{
    /// <summary>These parts are shown only for enemies with a help window.</summary>
    [Template] SceneObject? m_selectButton = null;
    [Template] SceneObject? m_helpObject = null;

    int m_helpWindowId;
    Action<int>? m_openHelp;

    public int Id => ((cIconKeysDataEnemy)Data!).Id;

    public override void RegistFadeObject(cTimelineIconPartsFadeController partsFadeController) { }

    /// <param name="id">The help window; 0 or less for none.</param>
    /// <param name="open">Called with this number when the player taps the button.</param>
    public void SetHelpWindowId(int id, Action<int> open)
    {
        (m_helpWindowId, m_openHelp) = (id, open);
        m_selectButton?.IsActive = id > 0;
        m_helpObject?.IsActive = id > 0;
    }

    public void OnSelectButton()
    {
        if (m_helpWindowId > 0) m_openHelp?.Invoke(m_helpWindowId);
    }

    protected override void DoSetup(cIconKeysData iconData)
    {
        if (iconData is cIconKeysDataEnemy) SetupBase(iconData);
    }
}
