namespace kvo.battle;

/// <summary>Opens an entry of the stage: its enemies set out from now on.</summary>
public sealed class TalentActionOpenEntryGroup : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) => AddLateFunction(call.Battle);

    protected override void ExecuteLateFunction(GameSystem battle)
    {
        battle.MapManager.AddOpenGroup(GetParam(0));

        // Whoever is due at once comes in this very step.
        battle.MapManager.LateAction();
    }
}
