/*
 * Asks for a text in a popup and passes it on only when the word check accepts it. Setup fills the
 * labels and ties the native input's end and cancel to this page. The input's end and the decide
 * button both go through OnDecide, which either opens NgWordWarning or calls the action and
 * closes.
 */
using System.Globalization;

namespace kvo.client.shell;

/// <summary>Several lines of the player's own text, without words that hurt.</summary>
public sealed class cPopupInputTextArea : WindowCreatePage
{
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_desc = null!;
    [Template] NativeInputFieldArea m_input = null!;
    [Template] TextLabel m_limit = null!;
    Action<string>? m_onDecideAction;

    public void Setup(eMessage message, string defaultText, Action<string>? onDecideAction, int limit)
    {
        m_onDecideAction = onDecideAction;
        m_input.Text = defaultText;
        m_input.OnEnd = OnDecide;
        m_input.OnCancel = OnCancelButton;
        var texts = cMessageExpand.GetMessage(message);
        m_title.Text = texts.title;
        m_desc.Text = texts.message;
        m_input.m_DialogTitle = texts.message;
        m_input.CharacterLimit = limit;
        // The label's own text serves as the format, so its placeholder is used up here and a
        // second Setup would find only the finished number. A limit of 0 hides the label.
        if (limit != 0) m_limit.Text = string.Format(CultureInfo.InvariantCulture, m_limit.Text, limit);
        else m_limit.Object.IsActive = false;
        // Focus waits until the window has finished opening.
        AddFinishOpenFunction(m_input.Focus);
    }

    public void OnDecide(string text)
    {
        if (!cNgWordData.IsEnableWord(text))
        {
            NgWordWarning.Open();
            // Leaves before Close, so the player can correct the text and decide again.
            return;
        }
        m_onDecideAction?.Invoke(text);
        Close();
    }

    public void OnDecideButton() => OnDecide(m_input.Text);

    public void OnCancelButton() => Close();
}

/// <summary>Tells the player that a text holds a word it can't hold; the input stays as typed.</summary>
public static class NgWordWarning
{
    const int Order = 3000;

    public static void Open(Action? closed = null) => WindowMessagePopup.Open(Order, cMessageExpand.GetMessage(eMessage.WARNING_NG_WORD), popup =>
    {
        popup.SetupOkButton("閉じる", static close => close());
        popup.AddFinishCloseFunction(closed);
        // The filter is optional: a popup without that child opens as it is.
        if (popup.Object.Find("BGFilter") is { } filter) filter.IsActive = false;
        WindowPageManager.Instance.OpenPage(popup, WindowPageManager.Adjunct.PanelBack, WindowPageController.ParentType.Main);
    });
}
