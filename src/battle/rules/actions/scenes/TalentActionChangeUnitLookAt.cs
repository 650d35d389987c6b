/*
 * Turns the units in both standby lists by writing to their data, so units in neither list keep
 * their direction; 0 in parameter 0 means right, other values left.
 */
namespace kvo.battle;

/// <summary>Units that come from now on look in the other direction.</summary>
[TalentKind(TalentDefine.Type.ChangeUnitLookAt)]
public sealed class TalentActionChangeUnitLookAt : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override bool IsConditionCheck => false;

    /// <summary>
    /// Organize is answered at once; other triggers keep the timing of the base class.
    /// </summary>
    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger == Trigger.Organize ? Activate.Instant : base.GetActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call)
    {
        var units = call.Battle.PlayerManager;
        foreach (var waiting in units.StandbyPlayerController.StandbyDataList)
            waiting.Data.IsLookAtRight = GetParam(0) == 0;
        foreach (var waiting in units.StandbyAddBattleMemberController.StandbyDataList)
            waiting.Data.IsLookAtRight = GetParam(0) == 0;
    }
}
