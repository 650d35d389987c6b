/*
 * Rolls for further attacks as the attack motion starts, then hands the total to the owner and
 * resets its extra motion to 0.
 */
namespace kvo.battle;

/// <summary>Adds further attacks to an attack, each with its own chance.</summary>
[TalentKind(TalentDefine.Type.AdditionalAttack)]
public sealed class TalentActionAdditionalAttack() : TalentActionChangeAttack(Activate.AttackMotionStart)
{
    protected internal override int ParamRequiredCount => 2;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not { } owner) return;

        // The first failed roll ends the series. With a limit of 3, one success and then a failure
        // pass on 2.
        int count = 0;
        while (count < GetParam(0) && IsActivationRandomAbility(call.Battle, GetParam(1))) count++;
        if (count == 0) return;

        owner.SetAdditionalAttack(count + 1, isLockOnBlocker: GetParam(2) == 1);
        (owner as Character)?.ChangeExtraMotion(0);
    }
}
