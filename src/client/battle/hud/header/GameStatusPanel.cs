namespace kvo.client.battle;

/// <summary>
/// In battles without end: everything that has made the enemies stronger so far, in two columns if there is much.
/// </summary>
public sealed class GameStatusPanel : Component
{
    [Template] TextLabel m_oneColumnText = null!;
    [Template] TextLabel m_twoColumnLeftText = null!;
    [Template] TextLabel m_twoColumnRightText = null!;
    [Template] int m_limitLine = 3;

    public void SetStatusText(IReadOnlyList<string> buffInfo)
    {
        bool hasTwo = buffInfo.Count > m_limitLine;
        m_oneColumnText.Object.IsActive = !hasTwo;
        m_twoColumnLeftText.Object.IsActive = m_twoColumnRightText.Object.IsActive = hasTwo;
        m_oneColumnText.Text = hasTwo ? "" : string.Join('\n', buffInfo);
        m_twoColumnLeftText.Text = string.Join('\n', buffInfo.Take(m_limitLine));
        m_twoColumnRightText.Text = string.Join('\n', buffInfo.Skip(m_limitLine));
    }
}
