namespace kvo.client.ui;

/// <summary>Four pictures on top of each other. Each is loaded only when it changes.</summary>
public class cIcon : Component
{
    [Template] ImageView? m_back = null;
    [Template] ImageView? m_image = null;
    [Template] ImageView? m_frame = null;
    [Template] ImageView? m_effect = null;
    string? m_backPath;
    string? m_imagePath;
    string? m_framePath;
    string? m_effectPath;

    /// <summary>Shows the pictures. If no effect is given, the last one stays.</summary>
    public void Setup(string? backPath, string? imagePath, string? framePath, string? effectPath)
    {
        Show(m_back, ref m_backPath, backPath);
        Show(m_image, ref m_imagePath, imagePath);
        Show(m_frame, ref m_framePath, framePath);
        if (!string.IsNullOrEmpty(effectPath)) Show(m_effect, ref m_effectPath, effectPath);
    }

    public void ShowEffect(bool isShow) => cObjUtl.SetActiveExpand(m_effect, isShow);

    static void Show(ImageView? image, ref string? shown, string? path)
    {
        if (shown == path) return;

        cImageUtl.LoadStockOfImageSprite(image, path);
        shown = path;
    }
}
