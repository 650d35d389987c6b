namespace kvo.battle;

/// <summary>For the ordinary skill.</summary>
public sealed class TalentActionChangeSkill : TalentActionChangeSkillBase
{
    protected override void Change(Player unit, int skillId) => unit.SetSkill(skillId);
}
