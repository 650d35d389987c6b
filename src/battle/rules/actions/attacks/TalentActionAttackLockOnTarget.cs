namespace kvo.battle;

/// <summary>Lets the owner choose its targets again when the blow lands.</summary>
[TalentKind(TalentDefine.Type.AttackLockOnTarget)]
public sealed class TalentActionAttackLockOnTarget() : TalentActionChangeAttack(Activate.AttackStart)
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.Result, 1);
}
