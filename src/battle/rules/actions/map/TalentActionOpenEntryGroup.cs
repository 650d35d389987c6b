namespace kvo.battle;

/// <summary>Opens an entry of the stage, so that its enemies begin to appear.</summary>
[TalentKind(TalentDefine.Type.OpenEntryGroup)]
public sealed class TalentActionOpenEntryGroup : TalentAction
{
    protected internal override int ParamRequiredCount => 1;

    protected internal override void ActExecute(in TalentCall call) => AddLateFunction(call.Battle);

    protected override void ExecuteLateFunction(GameSystem battle)
    {
        battle.MapManager.AddOpenGroup(GetParam(0));

        // Enemies that are due at once appear in this very step.
        battle.MapManager.LateAction();
    }
}
