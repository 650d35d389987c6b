/*
 * Hands its first parameter to the owner as the attack motion starts; an owner that isn't a
 * Character keeps its motion.
 */
namespace kvo.battle;

/// <summary>The owner attacks with another motion.</summary>
[TalentKind(TalentDefine.Type.ChangeAttackMotion)]
public sealed class TalentActionChangeAttackMotion() : TalentActionChangeAttack(Activate.AttackMotionStart)
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) =>
        (call.Owner as Character)?.ChangeExtraMotion(GetParam(0));
}
