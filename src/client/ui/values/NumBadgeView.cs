namespace kvo.client.ui;

/// <summary>Shows how many of something are new, and nothing for 0.</summary>
public sealed class NumBadgeView : Component
{
    [Template] TextLabel m_text = null!;
    [Template] int m_maxCount = 99;
    [Template] string m_overText = "99+";

    public void Setup(int count)
    {
        if (count > 0) m_text.Text = count > m_maxCount ? m_overText : count.ToString();
        Object.IsActive = count > 0;
    }

    public void Close() => Object.IsActive = false;
}
