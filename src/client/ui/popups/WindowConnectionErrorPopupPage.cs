/*
 * Loads the popup, fills in its texts and buttons, and only then hands the page to the caller's
 * callback, which can set OnRetry and OnGoToTitle. A press on either button invokes its action, if
 * one is set, and closes the popup.
 */
namespace kvo.client.ui;

/// <summary>
/// Tells that a request has finally failed. It offers another try if that can help, or the way back to the title.
/// </summary>
public sealed class WindowConnectionErrorPopupPage : WindowCreatePage
{
    /// <summary>
    /// The values are bits, so Retry and GoToTitle combine to 3, which shows the buttons of both.
    /// </summary>
    [Flags]
    public enum Layout { None = 0, Retry = 1, GoToTitle = 2 }

    public sealed class ButtonType
    {
        public Layout layout;
        public Button button = null!;
    }

    const string TemplatePath = "UI/Common/Common_ConnectionErrorPopup.prefab";

    [Template] TextLabel m_text = null!;
    [Template] SceneObject m_title = null!;
    [Template] TextLabel m_titleText = null!;
    [Template] ButtonType[] m_buttons = [];

    public Action? OnRetry { get; set; }
    public Action? OnGoToTitle { get; set; }

    public static Routine? Open(MessageData messageData, Layout layout,
        Action<WindowConnectionErrorPopupPage>? callback) =>
        Open(messageData.title, messageData.message, layout, callback);

    public static Routine? Open(string title, string message, Layout layout,
        Action<WindowConnectionErrorPopupPage>? callback) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowConnectionErrorPopupPage>(TemplatePath, page =>
        {
            page.Setup(title, message, layout);
            callback?.Invoke(page);
            // The failed request keeps its cover until the player has answered.
        }, ignoreIfStateChanged: false);

    public void Setup(string? title, string message, Layout layout)
    {
        // Without a title this shifts the message up from where it stands, so a second call would
        // shift it again.
        PopupTitle.Show(title, m_title, m_titleText, m_text);
        m_text.Text = message;
        // An entry whose own layout is None stays visible for every layout, because HasFlag is
        // true for zero.
        foreach (var entry in m_buttons) entry.button.Object.IsActive = layout.HasFlag(entry.layout);
    }

    public void SetOrderInLayer(int orderInLayer) => SetCanvasOrder(orderInLayer);

    public void OnRetryButton()
    {
        // The action runs before the popup closes, so it still finds the page open.
        OnRetry?.Invoke();
        Close();
    }

    public void OnGoToTitleButton()
    {
        OnGoToTitle?.Invoke();
        Close();
    }
}
