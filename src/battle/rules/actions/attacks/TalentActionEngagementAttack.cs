namespace kvo.battle;

/// <summary>Adds a blast to each attack. It spares those whom the attack itself has hit.</summary>
[TalentKind(TalentDefine.Type.EngagementAttack)]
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
