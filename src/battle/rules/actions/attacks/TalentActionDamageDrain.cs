/*
 * Once a blow by the owner has done its damage, queues a heal for the talent's target from the
 * damage recorded in the blow's option.
 */
namespace kvo.battle;

/// <summary>A part of the damage heals the attacker.</summary>
[TalentKind(TalentDefine.Type.DamageDrain)]
public sealed class TalentActionDamageDrain() : TalentActionInBlow(Trigger.Attack, Activate.AfterDamageForAttacker)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (!IsActivationRandomAbility(call.Battle, GetParam(1))) return;

        // The first parameter is a percentage, rounded down: 15 percent of 250 damage heals 37.
        if (call.Option is { } option && GetTargetBattleObject(call) is { } target && !IsHealBan(target))
            QueueHeal(target, option.GetData(TalentOption.ValueType.Damage) * GetParam(0) / 100, "吸収");
    }
}
