namespace kvo.battle;

/// <summary>Whoever holds out for so long has won.</summary>
public sealed class TalentActionSetTimeLimitWin : TalentActionSetTimeLimit
{
    protected override void ActAtLimit(MainPhaseFunctionData data) => data.SuddenlyWinFlag = true;
}
