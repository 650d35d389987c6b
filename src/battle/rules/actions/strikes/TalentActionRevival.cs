namespace kvo.battle;

/// <summary>The first deadly blow of a battle doesn't kill its owner.</summary>
public sealed class TalentActionRevival : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected override Activate GetActivateTiming(Trigger trigger) =>
        trigger is Trigger.Passive or Trigger.Summon or Trigger.Sortie ? Activate.DeadlyForBlocker : Activate.None;

    protected internal override void ActExecute(in TalentCall call)
    {
        // The record counts, so he can't be called home and sent out again for another life.
        if (call.Owner is Character { Data.Statistics.RevivalCount: < 1 } owner)
            owner.Revive(GetParam(0), extraMotionId: IsParamLengthOver(1) ? GetParam(1) : -1);
    }
}
