/*
 * Fills a popup's title, message and buttons, and passes the player's answer to actions that the
 * caller supplies. Both ways of opening create the page through WindowPageManager and fill it in
 * the creation callback, where the caller then picks buttons and opens the page. Setup has to run
 * before a button method, because it switches all four buttons off. A press or the back key ends
 * in Answer, which hands the Close method to the chosen action, so it is that action that closes
 * the popup.
 */
namespace kvo.client.ui;

/// <summary>
/// The usual question or notice, with a title, a message and up to three buttons. Create it, choose its buttons and
/// open it. <see cref="WindowMessagePopupManager"/> does all of this for the common ones.
/// </summary>
public class WindowMessagePopup : WindowCreatePage
{
    const string TemplatePath = "UI/Common/Common_MessagePopup.prefab";

    [Template] TextLabel? m_titleText = null;
    [Template] TextLabel? m_messageText = null;
    [Template] Button? m_yesButton = null;
    [Template] Button? m_noButton = null;
    [Template] Button? m_okButton = null;
    [Template] Button? m_centerButton = null;
    [Template] TextLabel? m_yesText = null;
    [Template] TextLabel? m_noText = null;
    [Template] TextLabel? m_okText = null;
    [Template] TextLabel? m_centerText = null;
    [Template] CanvasOrderController? m_canvasOrderController = null;

    /// <summary>The actions of the buttons. Each is called with an action that closes the popup.</summary>
    public Action<Action>? OnDecideAction { get; set; }
    public Action<Action>? OnCancelAction { get; set; }
    public Action<Action>? OnCenterAction { get; set; }

    /// <summary>Creates and fills it; it opens only when <paramref name="callback"/> opens the page.</summary>
    public static Routine? Open(int orderInLayer, MessageData messageData, Action<WindowMessagePopup>? callback) =>
        Open<WindowMessagePopup>(TemplatePath, orderInLayer, messageData, callback);

    /// <summary>
    /// Skips Setup, so it sets no back action and leaves the other buttons as the template has
    /// them. No decide action is set either; OK does nothing until the caller assigns
    /// OnDecideAction.
    /// </summary>
    public static Routine? Open(int orderInLayer, string title, string message, string okText,
        Action<WindowMessagePopup>? callback) =>
        WindowPageManager.Instance.CreateWindowAsync<WindowMessagePopup>(TemplatePath, popup =>
        {
            popup.SetupOkButton(title, message, okText);
            popup.m_canvasOrderController?.SetupUICanvas(orderInLayer);
            callback?.Invoke(popup);
        }, ignoreIfStateChanged: true);

    public void Setup(MessageData messageData)
    {
        foreach (var button in (Button?[])[m_yesButton, m_noButton, m_okButton, m_centerButton])
            button?.Object.IsActive = false;
        // Back counts as the cancel button. Without a cancel action, as after SetupOkButton, it
        // leaves the popup open.
        SetBackAction(() =>
        {
            OnCancelButton();
            return true;
        });
        SetText(m_titleText, messageData.title);
        SetText(m_messageText, messageData.message);
    }

    public void SetupYesNoButton(string yesText, string noText, Action<Action>? decideAction,
        Action<Action>? cancelAction)
    {
        Show(m_yesButton, m_yesText, yesText);
        Show(m_noButton, m_noText, noText);
        OnDecideAction = decideAction;
        OnCancelAction = cancelAction;
    }

    public void SetupYesNoCenterButton(string yesText, string noText, string centerText, Action<Action>? decideAction,
        Action<Action>? cancelAction, Action<Action>? centerAction, int cancelSe = (int)ExtraDefine.Se.SeCancel)
    {
        Show(m_centerButton, m_centerText, centerText);
        OnCenterAction = centerAction;
        // cancelSe goes to the centre button, and only when it differs from SeCancel; otherwise
        // the button keeps the m_seName it has.
        if (cancelSe != (int)ExtraDefine.Se.SeCancel) m_centerButton?.Get<cSePlayerButton>()?.m_seName = cancelSe;
        SetupYesNoButton(yesText, noText, decideAction, cancelAction);
    }

    public void SetupOkButton(string okText, Action<Action>? decideAction)
    {
        Show(m_okButton, m_okText, okText);
        OnDecideAction = decideAction;
    }

    public void SetupOkButton(string title, string message, string okText)
    {
        Show(m_okButton, m_okText, okText);
        SetText(m_titleText, title);
        SetText(m_messageText, message);
    }

    public void OnDecideButton() => Answer(OnDecideAction);
    public void OnCancelButton() => Answer(OnCancelAction);
    public void OnCenterButton() => Answer(OnCenterAction);

    protected static Routine? Open<T>(string path, int orderInLayer, MessageData messageData, Action<T>? callback,
        Action<T>? setup = null) where T : WindowMessagePopup =>
        WindowPageManager.Instance.CreateWindowAsync<T>(path, popup =>
        {
            // Setup comes first because it hides the buttons; the setup and callback steps may
            // then show some of them.
            popup.Setup(messageData);
            setup?.Invoke(popup);
            popup.m_canvasOrderController?.SetupUICanvas(orderInLayer);
            callback?.Invoke(popup);
        }, ignoreIfStateChanged: true);

    void Answer(Action<Action>? action)
    {
        // Once the popup is leaving, further presses are ignored; until the action calls Close, a
        // second press runs it again. A null action does nothing and leaves the popup open.
        if (!IsLeaving) action?.Invoke(Close);
    }

    static void Show(Button? button, TextLabel? label, string text)
    {
        button?.Object.IsActive = true;
        SetText(label, text);
    }

    static void SetText(TextLabel? label, string text) => label?.Text = text;
}
