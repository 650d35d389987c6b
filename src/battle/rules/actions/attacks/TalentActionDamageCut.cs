/*
 * Adds its first parameter to the blow's option as a Damage entry, just before the damage is
 * dealt, if the optional chance succeeds.
 */
namespace kvo.battle;

/// <summary>Changes the damage that is left after the defence.</summary>
[TalentKind(TalentDefine.Type.DamageCut)]
public sealed class TalentActionDamageCut() : TalentActionInBlow(Trigger.Block, Activate.BeforeDamageForBlocker)
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// The base class knows only the Block side, so without this a row that names Attack would
    /// never act.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Attack ? Activate.BeforeDamageForAttacker : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivatedByOptionalChance(call.Battle))
            call.Option?.AddList(TalentOption.ValueType.Damage, GetParam(0));
    }
}
