namespace kvo;

/// <summary>Fills the label on the same object from the messages, once, when it is created.</summary>
public sealed class cTextLocalize : Component
{
    [Template] string m_textKey = "";
    [Template] bool m_useTitle;

    protected override void OnCreate()
    {
        if (m_textKey.Length == 0 || Get<TextLabel>() is not { } label) return;

        GameDataFactory.Instance.GetMessageDataAsync(m_textKey, message =>
        {
            var text = m_useTitle ? message.title : message.messageBase;
            if (text.Length > 0 && Life.IsAlive(label)) label.Text = text;
        });
    }
}
