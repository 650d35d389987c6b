/*
 * Supplies the step that the base class runs on its last counted end.
 */
namespace kvo.battle;

/// <summary>Changes the usual skill.</summary>
[TalentKind(TalentDefine.Type.ChangeSkill)]
public sealed class TalentActionChangeSkill : TalentActionChangeSkillBase
{
    protected override void Change(Player unit, int skillId) => unit.SetSkill(skillId);
}
