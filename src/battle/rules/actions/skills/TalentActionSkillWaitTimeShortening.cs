/*
 * Shortens the wait of both the skill and the special skill of each targeted player unit by the
 * first parameter. Targets that aren't a Player are skipped, and so is a skill that the unit
 * doesn't have.
 */
namespace kvo.battle;

/// <summary>Shortens the waiting time of skills that aren't ready.</summary>
[TalentKind(TalentDefine.Type.SkillWaitTimeShortening)]
public sealed class TalentActionSkillWaitTimeShortening : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    /// <summary>
    /// Death and loss act instantly; every other trigger keeps the timing of the base class.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Dead or Trigger.Lost ? Activate.Instant : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        foreach (var target in GetTargetBattleObjectList(call, 0))
        {
            if (target is not Player unit) continue;

            unit.Skill?.ShortenWaitTime(GetParam(0));
            unit.SpecialSkill?.ShortenWaitTime(GetParam(0));
        }
    }
}
