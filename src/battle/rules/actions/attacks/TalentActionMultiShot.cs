/*
 * Sets the number of targets on the owner's attack data as the motion starts, so that it is known
 * before the attack lands.
 */
namespace kvo.battle;

/// <summary>An attack can hit several targets at once.</summary>
[TalentKind(TalentDefine.Type.MultiShot)]
public sealed class TalentActionMultiShot() : TalentActionChangeAttack(Activate.AttackMotionStart)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Owner is not { } owner || !IsActivatedByOptionalChance(call.Battle)) return;

        owner.AttackData.SetMultiShotNum(GetParam(0));
        // Parameters go by position, so a row with a motion must also fill in the chance.
        if (IsParamLengthOver(2)) (owner as Character)?.ChangeExtraMotion(GetParam(2));
    }
}
