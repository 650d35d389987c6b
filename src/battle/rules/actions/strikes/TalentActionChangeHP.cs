/*
 * Hands the first parameter to ChangeLife of a single target, and does nothing without a target.
 */
namespace kvo.battle;

/// <summary>Sets somebody's life to a percentage of its maximum. 0 kills.</summary>
[TalentKind(TalentDefine.Type.ChangeHP)]
public sealed class TalentActionChangeHP : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    /// <summary>
    /// For an attack trigger the change waits until the attack has ended.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Attack ? Activate.AttackEnd : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call) =>
        GetTargetBattleObject(call)?.ChangeLife(GetParam(0));
}
