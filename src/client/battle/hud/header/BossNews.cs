namespace kvo.client.battle;

/// <summary>Announces a boss while the fight goes on.</summary>
public sealed class BossNews : Component
{
    [Template] TextLabel m_name = null!;
    [Template] TimelinePlayer m_motion = null!;

    public void Show(string name)
    {
        m_name.Text = name;
        Object.IsActive = true;
        m_motion.Time = 0f;
        m_motion.Play();
    }
}
