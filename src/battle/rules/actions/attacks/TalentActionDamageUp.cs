/*
 * Puts its first parameter into the blow's option as a Damage entry ahead of the calculation, if
 * the optional chance succeeds.
 */
namespace kvo.battle;

/// <summary>Increases or reduces the damage before the defence counts.</summary>
[TalentKind(TalentDefine.Type.DamageUp)]
public sealed class TalentActionDamageUp() : TalentActionInBlow(Trigger.Attack, Activate.BeforeCalcForAttacker)
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// Rows that name Block act on blows against the owner; the base class alone would answer None
    /// for them.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Block ? Activate.BeforeCalcForBlocker : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivatedByOptionalChance(call.Battle))
            call.Option?.AddList(TalentOption.ValueType.Damage, GetParam(0));
    }
}
