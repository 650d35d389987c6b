namespace kvo.client.ui;

/// <summary>The title bar of a page, with its help.</summary>
public sealed class HeaderTitle : Component
{
    [Template] SceneObject m_helpButton = null!;
    string m_helpId = "";

    public void Setup(string helpId)
    {
        m_helpId = helpId;
        m_helpButton.IsActive = helpId.Length > 0;
    }

    public void OnHelpButton()
    {
        if (m_helpId.Length > 0) WindowPageHelp.Open(m_helpId);
    }
}
