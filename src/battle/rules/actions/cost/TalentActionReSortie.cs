/*
 * When a unit is lost, puts it back among the waiting units with a wait in parameter 0, less any
 * shortening. Tokens and units marked IsComeback are left out.
 */
namespace kvo.battle;

/// <summary>Units that have left the field can be sent again after a while.</summary>
[TalentKind(TalentDefine.Type.ReSortie)]
public sealed class TalentActionReSortie : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Trigger PassiveTriggerTiming => Trigger.Lost;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Lost ? Activate.Lost : Activate.None;

    protected internal override void ActExecute(in TalentCall call)
    {
        if (call.Option is not { } option
            || GetTargetBattleObject(call) is not Player { IsToken: false, IsComeback: false } unit) return;

        int shortening = option.GetResult(TalentOption.ValueType.TimeShortening);
        // A shortening of 30 turns a wait of 200 into 70 * 200 / 100 = 140; below 1, the full wait
        // counts.
        int wait = shortening < 1 ? GetParam(0) : (100 - shortening) * GetParam(0) / 100;
        call.Battle.PlayerManager.GetTargetStandbyPlayerController(unit.PlayerData.IsAddBattleMember)
            .RelocateStandbyPlayer(unit.PlayerData, wait);
    }
}
