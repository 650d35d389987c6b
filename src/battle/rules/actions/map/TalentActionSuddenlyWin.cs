namespace kvo.battle;

/// <summary>The wave counts as beaten, whoever is left.</summary>
[TalentKind(TalentDefine.Type.SuddenlyWin)]
public sealed class TalentActionSuddenlyWin : TalentActionHeld
{
    protected override void ActHeld(MainPhaseFunctionData data) => data.SuddenlyWinFlag = true;
}
