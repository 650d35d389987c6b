namespace kvo.battle;

/// <summary>An attack may do more damage, with a motion of its own.</summary>
[TalentKind(TalentDefine.Type.Critical)]
public sealed class TalentActionCritical() : TalentActionChangeAttack(Activate.AttackMotionStart)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not { } owner || !IsActivatedByOptionalChance(call.Battle)) return;

        owner.AttackData.SetCritical(GetParam(0));
        if (IsParamLengthOver(2)) (owner as Character)?.ChangeExtraMotion(GetParam(2));
    }
}
