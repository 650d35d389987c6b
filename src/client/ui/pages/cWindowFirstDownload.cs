namespace kvo.ui.title;

/// <summary>Says how much has to be downloaded before the first game.</summary>
public sealed class cWindowFirstDownload : WindowCreatePage
{
    /// <summary>The label for the size. Its text contains a placeholder for it.</summary>
    [Template] TextLabel m_mainText = null!;
    Action? m_onDownload;

    public void Setup(string dlSize, Action? onDownload)
    {
        m_mainText.Text = MessageData.Format(m_mainText.Text, dlSize);
        m_onDownload = onDownload;
    }

    public void OnDownloadButton()
    {
        m_onDownload?.Invoke();
        Close();
    }
}
