/*
 * Supplies the special skill step that the base class runs on its last counted end.
 */
namespace kvo.battle;

/// <summary>Changes the special skill.</summary>
[TalentKind(TalentDefine.Type.ChangeSpecialSkill)]
public sealed class TalentActionChangeSpecialSkill : TalentActionChangeSkillBase
{
    protected override void Change(Player unit, int skillId) => unit.SetSpecialSkill(skillId);
}
