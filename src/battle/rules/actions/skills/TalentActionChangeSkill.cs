namespace kvo.battle;

/// <summary>Changes the usual skill.</summary>
public sealed class TalentActionChangeSkill : TalentActionChangeSkillBase
{
    protected override void Change(Player unit, int skillId) => unit.SetSkill(skillId);
}
