namespace kvo.client.ui;

/// <summary>
/// Describes what an icon stands for: name, count, description, and buttons that the caller defines.
/// </summary>
public sealed class WindowSimpleDetailPage : WindowCreatePage
{
    public enum ButtonType { OK_CENTER = 0, OK_RIGHT = 1, INFO = 2, CLOSE_CENTER = 3 }

    public sealed class ButtonData
    {
        public ButtonType buttonType;
        public Button button = null!;
        public TextLabel text = null!;
    }

    [Template] cIconBase? m_icon = null;
    [Template] TextLabel? m_title = null;
    [Template] TextLabel? m_poss = null;
    [Template] TextLabel? m_text = null;
    [Template] SceneObject[] m_unitObjs = [];
    [Template] SceneObject[] m_otherObjs = [];
    [Template] List<ButtonData> m_buttons = [];
    cIconKeysData m_data = null!;

    /// <summary>
    /// Opens the page with everything about a unit. It is set by a higher floor, which has that page.
    /// </summary>
    public static Action<cIconKeysData>? OpenUnitPage { get; set; }

    public void Setup(cIconKeysData iconData)
    {
        m_data = iconData;
        m_title?.Text = iconData.GetIconName();
        m_poss?.Text = iconData.IsInstant ? "-" : iconData.GetPossNum().ToString();
        m_text?.Text = iconData.GetText();
        m_icon?.Setup(iconData);
        bool isUnit = iconData.IconType.IsUnit();
        foreach (var part in m_unitObjs) part.IsActive = isUnit;
        foreach (var part in m_otherObjs) part.IsActive = !isUnit;
    }

    /// <summary>Shows one of the template's buttons and sets its action.</summary>
    public void SetupButton(ButtonType buttonType, Action? clickAction, string? message)
    {
        var data = m_buttons.First(button => button.buttonType == buttonType);
        data.button.Object.IsActive = true;
        data.button.Click.Clear();
        data.button.Click.Add(() => clickAction?.Invoke());
        if (!string.IsNullOrEmpty(message)) data.text.Text = message;
    }

    /// <summary>Leads to the page with everything about the unit.</summary>
    public void OnInfoButton()
    {
        OpenUnitPage?.Invoke(m_data);
        Close();
    }
}
