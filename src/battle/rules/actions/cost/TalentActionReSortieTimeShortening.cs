/*
 * Adds the percentage in parameter 0 to the option's TimeShortening entry, which
 * TalentActionReSortie subtracts from 100.
 */
namespace kvo.battle;

/// <summary>The owner can be sent again sooner.</summary>
[TalentKind(TalentDefine.Type.ReSortieTimeShortening)]
public sealed class TalentActionReSortieTimeShortening : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger PassiveTriggerTiming => Trigger.Lost;

    /// <summary>
    /// BeforeLost comes ahead of the Lost timing of TalentActionReSortie, which needs the entry
    /// filled when it works out the wait.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Lost ? Activate.BeforeLost : Activate.None;

    protected internal override void ActExecute(in TalentCall call) =>
        call.Option?.AddList(TalentOption.ValueType.TimeShortening, GetParam(0));
}
