namespace kvo.battle;

/// <summary>The battle is lost, whatever life the core has.</summary>
public sealed class TalentActionSuddenlyLose : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data) => data.SuddenlyLoseFlag = true;
}
