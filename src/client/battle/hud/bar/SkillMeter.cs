namespace kvo.client.battle;

/// <summary>A ring that fills until a skill is ready, with the seconds that are left.</summary>
public sealed class SkillMeter : Component
{
    [Template] ImageView? m_skillMeter = null;
    [Template] TextLabel m_skillCountNumber = null!;

    /// <summary>Glows while the skill is ready, to ask for a press.</summary>
    [Template] SceneObject? m_glow = null;

    /// <param name="other">A second skill. While the first one recharges, the second can be fired, so its state is
    /// shown.</param>
    public void OnUpdate(Skill? skill, Skill? other = null)
    {
        var status = skill?.GetStatus();
        bool isReady = status == Skill.Status.Usable
            || status == Skill.Status.Charge && other?.GetStatus() == Skill.Status.Usable;
        m_glow?.IsActive = isReady;
        m_skillMeter?.FillAmount = status switch
        {
            null => 0f,
            Skill.Status.Charge => 1f - skill!.GetWaitRate(),
            _ => 1f,
        };
        SetSkillCountNumber(status switch
        {
            Skill.Status.Using => skill!.GetDurationCount(),
            Skill.Status.Charge when !isReady => (int)skill!.GetWaitTime(),
            _ => 0,
        });
    }

    /// <summary>Shows whole seconds, rounded up, and nothing for 0.</summary>
    public void SetSkillCountNumber(int frames)
    {
        m_skillCountNumber.Object.IsActive = frames > 0;
        if (frames > 0)
            m_skillCountNumber.Text = NumberTexts.Of((frames + Clock.FramesPerSecond - 1) / Clock.FramesPerSecond);
    }
}
