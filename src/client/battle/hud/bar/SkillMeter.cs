namespace kvo.client.battle;

/// <summary>A ring that fills until a skill can be fired, and the seconds that are missing.</summary>
public sealed class SkillMeter : Component
{
    [Template] ImageView? m_skillMeter = null;
    [Template] TextLabel m_skillCountNumber = null!;

    /// <summary>Asks to be pressed: a skill is ready.</summary>
    [Template] SceneObject? m_glow = null;

    /// <param name="other">Fires in its place while it rests: then nobody has to wait.</param>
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

    /// <summary>Whole seconds, the one that has begun included; nothing for 0.</summary>
    public void SetSkillCountNumber(int frames)
    {
        m_skillCountNumber.Object.IsActive = frames > 0;
        if (frames > 0)
            m_skillCountNumber.Text = NumberTexts.Of((frames + Clock.FramesPerSecond - 1) / Clock.FramesPerSecond);
    }
}
