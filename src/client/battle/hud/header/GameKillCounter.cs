namespace kvo.client.battle;

/// <summary>In battles without end: how many bosses were beaten so far, and the player's record.</summary>
public sealed class GameKillCounter : Component
{
    [Template] TextLabel m_currentKillCountText = null!;
    [Template] TextLabel m_maxKillCountText = null!;

    /// <summary>Separates the two numbers. Hidden as long as the player has no record.</summary>
    [Template] SceneObject m_slash = null!;

    public void SetMaxText(int value, int limitKillCount)
    {
        m_slash.IsActive = m_maxKillCountText.Object.IsActive = value > 0;
        m_maxKillCountText.Text = NumberTexts.Of(Math.Min(value, limitKillCount));
    }

    public void SetKillText(int killCount, int limitKillCount) =>
        m_currentKillCountText.Text = NumberTexts.Of(Math.Min(killCount, limitKillCount));
}
