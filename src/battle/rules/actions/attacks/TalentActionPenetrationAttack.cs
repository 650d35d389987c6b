namespace kvo.battle;

/// <summary>A blow also hits everybody on the line through its first target.</summary>
[TalentKind(TalentDefine.Type.PenetrationAttack)]
public sealed class TalentActionPenetrationAttack() : TalentActionChangeAttack(Activate.AttackStart)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        (call.Owner as Character)?.AttackData.SetPenetration(GetParam(0), isAllTarget: GetParam(1) > 0);
}
