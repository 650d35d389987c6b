namespace kvo.battle;

/// <summary>The battle is lost, however many lights are left.</summary>
[TalentKind(TalentDefine.Type.SuddenlyLose)]
public sealed class TalentActionSuddenlyLose : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data) => data.SuddenlyLoseFlag = true;
}
