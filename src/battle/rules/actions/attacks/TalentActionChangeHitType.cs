namespace kvo.battle;

/// <summary>Blows count as magic, or as blows that no defence reduces.</summary>
[TalentKind(TalentDefine.Type.ChangeHitType)]
public sealed class TalentActionChangeHitType() : TalentActionInBlow(Trigger.Attack, Activate.PreCalcForAttacker)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (IsActivationRandomAbility(call.Battle, GetParam(1)))
            call.Option?.AddList(TalentOption.ValueType.HitType, GetParam(0));
    }
}
