namespace kvo.battle;

/// <summary>Adds a blast to each attack. It spares those whom the attack itself has hit.</summary>
[TalentKind(TalentDefine.Type.EngagementAttack)]
public sealed class TalentActionEngagementAttack() : TalentActionChangeAttack(Activate.AttackEnd)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        // A skill keeps its talents when its unit leaves. After coming back, the unit is another fighter, so the blast
        // is created anew.
        if (call.Owner is Character owner)
            SpecialAttack.Create(GetParam(0), owner)?.AttackArea([.. owner.AttackData.LockTargetList]);
    }
}
