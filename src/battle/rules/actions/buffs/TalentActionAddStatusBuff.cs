namespace kvo.battle;

/// <summary>Gives the target a condition, or makes it immune to one.</summary>
public class TalentActionAddStatusBuff : TalentActionAddBuff
{
    protected override Activate GetActivateTiming(Trigger trigger) => GetBuffActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call) =>
        AddBuff((eBuffType)ActionType, call, null, GetParam(0));
}
