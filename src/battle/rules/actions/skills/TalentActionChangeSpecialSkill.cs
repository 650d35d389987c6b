namespace kvo.battle;

/// <summary>Changes the special skill.</summary>
public sealed class TalentActionChangeSpecialSkill : TalentActionChangeSkillBase
{
    protected override void Change(Player unit, int skillId) => unit.SetSpecialSkill(skillId);
}
