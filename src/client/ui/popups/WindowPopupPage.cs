namespace kvo.client.ui;

/// <summary>
/// A question or notice with its own texts and a choice of buttons. <see cref="Tell"/> and <see cref="Ask"/> open it as
/// the usual dialog; after all other methods the callback opens the page.
/// </summary>
public class WindowPopupPage : WindowCreatePage
{
    /// <summary>
    /// The buttons that are shown. <c>YesForGood</c> is a yes that can't be undone. Enter doesn't press it.
    /// </summary>
    [Flags]
    public enum Layout { None = 0, Yes = 1, No = 2, Ok = 4, YesForGood = 8 }

    public sealed class ButtonType
    {
        public Layout layout;
        public Button button = null!;
    }

    const string TemplatePath = "UI/Common/Common_BasePopup.prefab";

    [Template] TextLabel m_text = null!;
    [Template] SceneObject m_title = null!;
    [Template] TextLabel m_titleText = null!;
    [Template] ButtonType[] m_buttons = [];

    public Action? OnDecideAction { get; set; }
    public Action? OnCancelAction { get; set; }

    /// <summary>Shows a notice with the button OK.</summary>
    /// <param name="read">Called when the player closes it.</param>
    /// <param name="args">The values that the text contains.</param>
    public static Routine? Tell(eMessage notice, Action? read = null, params object[] args) =>
        Open(cMessageExpand.GetMessage(notice, args), Layout.Ok, popup =>
        {
            popup.OnDecideAction = read;
            popup.OpenAsDialog();
        });

    /// <summary>Asks a question with the buttons yes and no. Nothing opens while a popup is open already.</summary>
    /// <param name="args">The values that the text contains.</param>
    public static Routine? Ask(eMessage question, Action yes, params object[] args) =>
        OpenIfNoExists(cMessageExpand.GetMessage(question, args), Layout.Yes | Layout.No, popup =>
        {
            popup.OnDecideAction = yes;
            popup.OpenAsDialog();
        });

    /// <param name="ignoreIfStateChanged">Whether the popup is dropped when the player has left the screen. That is
    /// right for questions that belong to the screen, but not for those that the whole game waits for.</param>
    public static Routine? Open(MessageData message, Layout layout, Action<WindowPopupPage>? callback,
        bool ignoreIfStateChanged = true) =>
        Open(message.title, message.message, layout, callback, ignoreIfExists: false, ignoreIfStateChanged);

    public static Routine? Open(string title, string message, Layout layout, Action<WindowPopupPage>? callback) =>
        Open(title, message, layout, callback, ignoreIfExists: false);

    public static Routine? OpenIfNoExists(MessageData message, Layout layout, Action<WindowPopupPage>? callback) =>
        OpenIfNoExists(message.title, message.message, layout, callback);

    public static Routine? OpenIfNoExists(string title, string message, Layout layout,
        Action<WindowPopupPage>? callback) =>
        Open(title, message, layout, callback, ignoreIfExists: true);

    public void UpdateText(string text) => m_text.Text = text;

    public void SetOrderInLayer(int order) => SetIntOrderInLayer(order);

    public void SetIntOrderInLayer(int order) => SetCanvasOrder(order);

    public void OnDecideButton()
    {
        if (IsLeaving) return;

        Close();
        OnDecideAction?.Invoke();
    }

    public void OnCancelButton()
    {
        if (IsLeaving) return;

        Close();
        OnCancelAction?.Invoke();
    }

    static Routine? Open(string title, string message, Layout layout, Action<WindowPopupPage>? callback,
        bool ignoreIfExists, bool ignoreIfStateChanged = true) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowPopupPage>(TemplatePath, popup =>
        {
            popup.Setup(title, message, layout);
            callback?.Invoke(popup);
        }, ignoreIfStateChanged, ignoreIfExists);

    void Setup(string title, string message, Layout layout)
    {
        PopupTitle.Show(title, m_title, m_titleText, m_text);
        m_text.Text = message;
        GrowWithText();
        foreach (var entry in m_buttons) entry.button.Object.IsActive = layout.HasFlag(entry.layout);
        // A notice has been read, whatever closes it. Only a question can be closed without an answer.
        if (layout == Layout.Ok)
            SetBackAction(() =>
            {
                OnDecideButton();
                return true;
            });
    }

    /// <summary>Makes the window higher when the text has more lines than usual.</summary>
    void GrowWithText()
    {
        var place = m_text.Place;
        var more = new Vector2(0f, m_text.TextSize.Y - place.Size.Y);
        if (more.Y <= 0f) return;

        place.SizeDelta += more;
        place.Parent!.SizeDelta += more;
    }
}
