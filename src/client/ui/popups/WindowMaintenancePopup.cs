namespace kvo.client.ui;

/// <summary>Tells the player that the server is closed for a while.</summary>
public sealed class WindowMaintenancePopup : WindowCreatePage
{
    const string TemplatePath = "UI/Common/Common_MaintenancePopup.prefab";

    [Template] TextLabel m_text = null!;
    [Template] SceneObject m_title = null!;
    [Template] TextLabel m_titleText = null!;

    /// <summary>The button to the game's page in a social network, if it has one.</summary>
    [Template] SceneObject? m_socialPage = null;

    readonly string m_defaultSocialPageUrl = ClientSettings.SocialPageUrl;

    public Action? OnOkAction { get; set; }

    public static Routine? Open(MessageData messageData, Action<WindowMaintenancePopup>? callback) =>
        Open(messageData.title, messageData.message, callback);

    /// <summary>Loads the popup. The callback opens the page.</summary>
    public static Routine? Open(string? title, string message, Action<WindowMaintenancePopup>? callback) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowMaintenancePopup>(TemplatePath, page =>
        {
            page.Setup(title, message);
            callback?.Invoke(page);
            // The failed request keeps its cover until the player has answered.
        }, ignoreIfStateChanged: false);

    public void Setup(string? title, string message)
    {
        PopupTitle.Show(title, m_title, m_titleText, m_text);
        m_text.Text = message;
        m_socialPage?.IsActive = m_defaultSocialPageUrl != "";
    }

    public void UpdateText(string text) => m_text.Text = text;
    public void SetOrderInLayer(int orderInLayer) => SetCanvasOrder(orderInLayer);

    public void OnOkButton()
    {
        OnOkAction?.Invoke();
        Close();
    }

    public void OnSocialPageButton() => NativeApi.OpenUrl(m_defaultSocialPageUrl);
}
