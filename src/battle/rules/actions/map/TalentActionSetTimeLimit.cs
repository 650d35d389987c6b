namespace kvo.battle;

/// <summary>Base of time limits. A new one replaces the previous one.</summary>
public abstract class TalentActionSetTimeLimit : TalentActionHeld
{
    protected internal sealed override int ParamRequiredCount => 1;

    protected abstract bool BringsVictory { get; }

    protected sealed override void ActHeld(MainPhaseFunctionData data)
    {
        var loop = data.Battle.Loop;
        data.Battle.TimeLimit.SetData(
            GetParam(0), BringsVictory,
            () => loop.AddMainPhaseEvent(new(eSimultaneousPattern.Single, LimitArrivalFunction)));
    }

    IEnumerable<IShown?> LimitArrivalFunction(MainPhaseFunctionData data)
    {
        if (BringsVictory) data.SuddenlyWinFlag = true;
        else if (!IsWon(data.Battle)) data.SuddenlyLoseFlag = true;
        return [];
    }

    /// <summary>Whether the last enemy has fallen in time. The battle only ends when it has disappeared.</summary>
    static bool IsWon(GameSystem battle) =>
        battle.MapManager.IsLastWave && battle.MapManager.IsAllEventFinished(isCheckNoNeedFlag: true)
        && battle.EnemyManager.IsEverybodyBeaten;
}
