namespace kvo.battle;

/// <summary>Each attack ends with a blast beside it, which spares those whom the attack hit.</summary>
public sealed class TalentActionEngagementAttack() : TalentActionChangeAttack(Activate.AttackEnd)
{
    SpecialAttack? m_specialAttack;

    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not Character owner) return;

        m_specialAttack ??= SpecialAttack.Create(GetParam(0), owner);
        m_specialAttack?.AttackArea([.. owner.AttackData.LockTargetList]);
    }
}
