namespace kvo.battle;

/// <summary>A blow may count as magic, or as one that no defence stops.</summary>
public sealed class TalentActionChangeHitType() : TalentActionInBlow(Trigger.Attack, Activate.PreCalcForAttacker)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivationRandomAbility(call.Battle, GetParam(1)))
            call.Option?.AddList(TalentOption.ValueType.HitType, GetParam(0));
    }
}
