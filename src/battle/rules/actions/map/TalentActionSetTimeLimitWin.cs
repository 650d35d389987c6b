namespace kvo.battle;

/// <summary>The battle is won when this time is over.</summary>
public sealed class TalentActionSetTimeLimitWin : TalentActionSetTimeLimit
{
    protected override void ActAtLimit(MainPhaseFunctionData data) => data.SuddenlyWinFlag = true;
}
