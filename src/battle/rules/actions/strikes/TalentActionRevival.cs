namespace kvo.battle;

/// <summary>The first deadly blow of a battle doesn't kill the owner.</summary>
[TalentKind(TalentDefine.Type.Revival)]
public sealed class TalentActionRevival : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Summon or Trigger.Sortie ? Activate.DeadlyForBlocker : Activate.None;

    protected internal override void ActExecute(in TalentCall call)
    {
        // This is counted in the unit's record, so that it doesn't get another life by being called back and sent
        // again.
        if (call.Owner is Character { Data.Statistics.RevivalCount: < 1 } owner)
            owner.Revive(GetParam(0), extraMotionId: IsParamLengthOver(1) ? GetParam(1) : -1);
    }
}
