namespace kvo.battle;

/// <summary>Whoever hasn't won by then has lost.</summary>
public sealed class TalentActionSetTimeLimitLose : TalentActionSetTimeLimit
{
    protected override void ActAtLimit(MainPhaseFunctionData data) => data.SuddenlyLoseFlag = true;
}
