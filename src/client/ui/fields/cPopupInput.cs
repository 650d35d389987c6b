namespace kvo.client.ui;

/// <summary>Base of the popups that ask for a text.</summary>
public abstract class cPopupInput : WindowCreatePage
{
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_desc = null!;
    [Template] protected NativeInputField m_input = null!;

    /// <summary>The label for the number of characters. Its text contains a placeholder for it.</summary>
    [Template] TextLabel m_limit = null!;
    Action<string>? m_onDecideAction;
    bool m_isWarning;

    /// <summary>Whether forbidden words are refused, because other players can read the text.</summary>
    protected abstract bool RefusesNgWords { get; }

    public void Setup(eMessage message, string defaultText, Action<string>? onDecide, int limit,
        eMessage? limitMessage = null)
    {
        m_onDecideAction = onDecide;
        m_input.Text = defaultText;
        m_input.OnEnd = text =>
        {
            if (!PointerSystem.Current.LastClick.IsViewNew) OnDecide(text);
        };
        m_input.OnCancel = () =>
        {
            m_input.Text = defaultText;
            Close();
        };
        var texts = cMessageExpand.GetMessage(message);
        m_title.Text = texts.title;
        m_desc.Text = texts.message;
        m_input.m_DialogTitle = texts.message;
        m_input.CharacterLimit = limit;
        if (limitMessage is { } limitText) m_limit.Text = cMessageExpand.GetText(limitText);
        else if (limit != 0) m_limit.Text = string.Format(m_limit.Text, limit);
        else m_limit.Object.IsActive = false;
    }

    public void OnDecideButton() => OnDecide(m_input.Text);

    public void OnCancelButton() => Close();

    public void OnDecide(string text)
    {
        if (!RefusesNgWords || cNgWordData.IsEnableWord(text))
        {
            m_onDecideAction?.Invoke(text);
            Close();
        }
        else if (!m_isWarning)
        {
            m_isWarning = true;
            NgWordWarning.Open(() => m_isWarning = false);
        }
    }

    /// <summary>
    /// There is only one field, so it takes the letters again after a press beside it, such as the second half of a
    /// double click. A notice in front takes the keys away from it.
    /// </summary>
    protected override void OnFrame()
    {
        if (WindowPageManager.Instance.FrontPage != this) m_input.Unfocus();
        else if (!IsAnimating && !IsLeaving && !PointerSystem.Current.IsAnyDown) m_input.Focus();
    }
}
