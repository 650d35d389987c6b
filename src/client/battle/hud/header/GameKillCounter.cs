namespace kvo.client.battle;

/// <summary>In battles without end: the bosses beaten so far, and how many there were in the best one.</summary>
public sealed class GameKillCounter : Component
{
    [Template] TextLabel m_currentKillCountText = null!;
    [Template] TextLabel m_maxKillCountText = null!;

    /// <summary>Not in the very first battle.</summary>
    [Template] SceneObject m_slash = null!;

    public void SetMaxText(int value, int limitKillCount)
    {
        m_slash.IsActive = m_maxKillCountText.Object.IsActive = value > 0;
        m_maxKillCountText.Text = NumberTexts.Of(Math.Min(value, limitKillCount));
    }

    public void SetKillText(int killCount, int limitKillCount) =>
        m_currentKillCountText.Text = NumberTexts.Of(Math.Min(killCount, limitKillCount));
}
