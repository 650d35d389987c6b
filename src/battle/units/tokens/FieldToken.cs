namespace kvo.battle;

/// <summary>A token that stands on the ground. It fires its skill whenever that is ready.</summary>
public sealed class FieldToken(GameSystem battle) : Token(battle)
{
    Skill? m_skill;

    protected override void LateSetup(CreateElementBaseData data)
    {
        SetPosition(((CreateElementTokenData)data).Pos);
        base.LateSetup(data);

        // Tokens with the same record share its skill, but each has its own state.
        m_skill = Data.GetSkill()?.Clone();
        m_skill?.Setup(this);
        m_skill?.ChangeRemainTimeByPercent(0);
    }

    protected override void ActSkill()
    {
        if (m_skill is not { } skill) return;

        if (skill is { IsAvailable: true, IsActivated: false }) skill.Activate();
        skill.ActUpdate();
    }

    protected override void ActStartLost()
    {
        m_skill?.Stop(Skill.LostCause);
        base.ActStartLost();
    }

    protected override void ActLoadExeTalent(TalentExecutor executor, Trigger trigger, in TalentCall call) =>
        m_skill?.LoadExeTalent(executor, trigger, call);
}
