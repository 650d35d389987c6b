namespace kvo.battle;

/// <summary>A part of each blow hurts the attacker as well, however much of it the defence has stopped.</summary>
[TalentKind(TalentDefine.Type.DamageReflection)]
public sealed class TalentActionDamageReflection() : TalentActionInBlow(Trigger.Block, Activate.AfterDamageForBlocker)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is not { } option || GetTargetBattleObject(call) is not { } target) return;

        int damage = option.GetData(TalentOption.ValueType.Power) * GetParam(0) / 100;
        call.Battle.DamageCalcManager.Add(new("反射", damage, null, target, eDamageCalcType.Ignore));
    }
}
