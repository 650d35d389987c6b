/*
 * Fills a text popup from message data, then passes the entered text to the caller's action. The
 * native field's end event and the decide button both lead to OnDecide, which can check the text
 * for forbidden words. A rejected text keeps the popup open, while an accepted one is handed over
 * before the popup closes.
 */
using System.Globalization;

namespace kvo.client.ui;

/// <summary>Asks for one short text: a deck's name, the player's, a code.</summary>
public sealed class cPopupInputDeckName : WindowCreatePage
{
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_desc = null!;
    [Template] NativeInputField m_input = null!;

    /// <summary>Its text has a place for the number of characters.</summary>
    [Template] TextLabel m_limit = null!;
    bool m_checkNgWord;
    /// <summary>
    /// True from the opening of a warning until its callback, so that repeated decisions don't
    /// stack warnings.
    /// </summary>
    bool m_isPopup;
    string prev = "";
    Action<string>? m_onDecideAction;

    public void Setup(eMessage message, string defaultText, Action<string>? onDecide, int limit, eMessage? limitMessage = null)
    {
        m_onDecideAction = onDecide;
        prev = defaultText;
        m_input.Text = defaultText;
        m_input.OnEnd = OnDecide;
        m_input.OnCancel = OnCancel;
        var texts = cMessageExpand.GetMessage(message);
        m_title.Text = texts.title;
        m_desc.Text = texts.message;
        m_input.m_DialogTitle = texts.message;
        m_input.CharacterLimit = limit;
        // A given message replaces the label's text as it is. Otherwise the label's own text is
        // the format, so a second Setup would no longer find the placeholder. A limit of 0 hides
        // the label.
        if (limitMessage is { } limitText) m_limit.Text = cMessageExpand.GetMessage(limitText).message;
        else if (limit != 0) m_limit.Text = string.Format(CultureInfo.InvariantCulture, m_limit.Text, limit);
        else m_limit.Object.IsActive = false;
        // The field gets the focus only once the popup has finished opening.
        AddFinishOpenFunction(m_input.Focus);
    }

    public void SetDialogType(NativeInputField.EDialogType type) => m_input.m_DialogType = type;

    /// <summary>For texts that others will read.</summary>
    public void SetNgWord(bool isOn) => m_checkNgWord = isOn;

    /// <summary>For passwords.</summary>
    public void HideLetters() => m_input.IsHidden = true;

    public void OnDecideButton() => OnDecide(m_input.Text);

    public void OnCancelButton() => Close();

    void OnDecide(string text)
    {
        if (!m_checkNgWord || cNgWordData.IsEnableWord(text))
        {
            m_onDecideAction?.Invoke(text);
            Close();
        }
        else if (!m_isPopup)
        {
            m_isPopup = true;
            NgWordWarning.Open(() => m_isPopup = false);
        }
    }

    void OnCancel()
    {
        // Puts back the text given to Setup, and the caller's action isn't invoked.
        m_input.Text = prev;
        Close();
    }
}
