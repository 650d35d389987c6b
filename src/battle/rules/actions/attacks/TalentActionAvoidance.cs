/*
 * Tests the chance for each blow against the owner before its damage is calculated, and reports a
 * success only as an entry in the blow's option.
 */
namespace kvo.battle;

/// <summary>Lets blows miss the owner with a certain chance.</summary>
[TalentKind(TalentDefine.Type.Avoidance)]
public sealed class TalentActionAvoidance() : TalentActionInBlow(Trigger.Block, Activate.PreCalcForBlocker)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivationRandomAbility(call.Battle, GetParam(0)))
            call.Option?.AddList(TalentOption.ValueType.Avoidance, 1);
    }
}
