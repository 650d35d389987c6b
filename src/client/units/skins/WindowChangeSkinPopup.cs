namespace kvo.client.units;

/// <summary>
/// Describes a costume. Its one button puts the costume on, leads to the shop that sells it, or only closes the window.
/// </summary>
public sealed class WindowChangeSkinPopup : WindowCreatePage
{
    [Template] TextLabel m_explanation = null!;

    /// <summary>Shown for the clothes that a unit always has: the tables don't describe them.</summary>
    [Template] SceneObject m_usual = null!;
    [Template] Button m_Shop = null!;

    /// <summary>Shown when the costume isn't available at the moment.</summary>
    [Template] SceneObject m_Ext = null!;
    [Template] Button m_Ok = null!;
    [Template] Button m_Close = null!;

    Action? m_onChange;

    public void Setup(string text, bool enableShop, Action onChange)
    {
        m_onChange = onChange;
        Show(text, enableShop ? m_Shop : m_Ok, ext: false);
    }

    public void SetupClose(string text, bool ext) => Show(text, m_Close, ext);

    public void OnChange()
    {
        m_onChange?.Invoke();
        Close();
    }

    void Show(string text, Button shown, bool ext)
    {
        m_explanation.Text = text;
        m_usual.IsActive = text == "";
        m_Ext.IsActive = ext;
        foreach (var button in (Button[])[m_Shop, m_Ok, m_Close]) button.Object.IsActive = button == shown;
    }
}
