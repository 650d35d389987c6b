namespace kvo.client.battle;

/// <summary>A ring that fills until a skill can be fired, and the seconds that are missing.</summary>
public sealed class SkillMeter : Component
{
    [Template] ImageView? m_skillMeter = null;
    [Template] TextLabel m_skillCountNumber = null!;

    /// <summary>Asks to be pressed: the skill is ready.</summary>
    [Template] SceneObject? m_glow = null;

    public void OnUpdate(Skill? skill)
    {
        var status = skill?.GetStatus();
        m_glow?.IsActive = status == Skill.Status.Usable;
        m_skillMeter?.FillAmount = status switch
        {
            null => 0f,
            Skill.Status.Charge => 1f - skill!.GetWaitRate(),
            _ => 1f,
        };
        SetSkillCountNumber(status switch
        {
            Skill.Status.Using => skill!.GetDurationCount(),
            Skill.Status.Charge => (int)skill!.GetWaitTime(),
            _ => 0,
        });
    }

    /// <summary>Whole seconds, the one that has begun included; nothing for 0.</summary>
    public void SetSkillCountNumber(int frames)
    {
        m_skillCountNumber.Object.IsActive = frames > 0;
        if (frames > 0)
            m_skillCountNumber.Text = NumberTexts.Of((frames + Clock.FramesPerSecond - 1) / Clock.FramesPerSecond);
    }
}
