/*
 * The sign of the first parameter decides: 3 heals the core by 3, while -2 damages it by 2.
 */
namespace kvo.battle;

/// <summary>Gives the player lights, or takes some away.</summary>
[TalentKind(TalentDefine.Type.HealCoreLife)]
public sealed class TalentActionHealCoreLife : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// Acts instantly when a unit leaves through evacuation, death or loss.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Evacuate or Trigger.Dead or Trigger.Lost
            ? Activate.Instant : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (GetParam(0) >= 0) call.Battle.HealCoreLife(GetParam(0));
        else call.Battle.DamageCoreLife(-GetParam(0));
    }
}
