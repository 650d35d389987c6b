namespace kvo.battle;

/// <summary>The owner looks for his targets anew when the blow falls.</summary>
public sealed class TalentActionAttackLockOnTarget() : TalentActionChangeAttack(Activate.AttackStart)
{
    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.Result, 1);
}
