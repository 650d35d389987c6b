namespace kvo.battle;

/// <summary>Brings somebody into a condition, or protects him from one.</summary>
public class TalentActionAddStatusBuff : TalentActionAddBuff
{
    protected override Activate GetActivateTiming(Trigger trigger) => GetBuffActivateTiming(trigger);

    protected internal override void ActExecute(in TalentCall call) =>
        AddBuff((eBuffType)ActionType, call, null, GetParam(0));
}
