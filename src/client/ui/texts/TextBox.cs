namespace kvo.client.ui;

/// <summary>A title and what belongs to it.</summary>
public sealed class TextBox : Component
{
    [Template] TextLabel m_title = null!;
    [Template] TextLabel m_text = null!;

    public void Setup(string title, string text)
    {
        m_title.Text = title;
        m_text.Text = text;
    }
}
