namespace kvo.battle;

/// <summary>
/// The step of a battle. There are thirty in a second at speed 1. A change of this order changes every recorded
/// battle.
/// </summary>
public sealed class BattleLoop
{
    readonly GameSystem m_battle;
    readonly MainPhaseRunner m_runner;
    readonly List<Action> m_lateActions = [];
    bool m_isHeld;

    public BattleLoop(GameSystem battle)
    {
        m_battle = battle;
        m_runner = new(battle);
    }

    public eGamePhase Phase { get; private set; }

    /// <summary>Whether units fire their skills automatically as soon as they can.</summary>
    public bool IsAutoSkill { get; set; }

    /// <summary>Whether the tutorial has stopped the clock to explain something.</summary>
    public bool IsTimeStopped { get; set; }

    /// <summary>Whether the clock stands still. No commands are accepted then.</summary>
    public bool IsHeld => m_runner.IsRunning || IsTimeStopped;

    /// <summary>Adds an action that runs once at the end of this step.</summary>
    public void AddLateAction(Action action) => m_lateActions.Add(action);

    /// <summary>Stops the clock at the end of this step until the function has ended.</summary>
    public void AddMainPhaseEvent(RegisterMainPhaseFunction function) => m_runner.Register(function);

    public void ChangePhase(eGamePhase phase)
    {
        Phase = phase;
        if (phase == eGamePhase.Victory) m_battle.Evaluate(m_battle.MapManager.MaxCoreLife);
        m_battle.Stage.PhaseChanged(phase);
    }

    // Hot: every step of every battle. The calls are in the order in which things happen.
    public StepResult Step()
    {
        if (m_battle.IsSuspended) return StepResult.Suspended;
        if (Phase is not (eGamePhase.Start or eGamePhase.Main)) return StepResult.Over;

        var result = PlayRecords() ? StepResult.Interrupted : IsHeld ? HeldStep() : NormalStep();
        ReportHoldChange();
        return result;
    }

    /// <summary>True when a command has ended the step: a support unit appears, and everybody waits for it.</summary>
    bool PlayRecords() => !IsHeld && m_battle.Recorder.Play();

    StepResult NormalStep()
    {
        // Never during a held step. A replay may have fewer of those, and would fire the skill at another time.
        if (IsAutoSkill && !m_battle.Recorder.IsReplay) m_battle.PlayerManager.UpdateAutoSkill();

        if (Phase == eGamePhase.Main) m_battle.SortieCostManager.Action();
        m_battle.SummonPointManager.Action();
        m_battle.WeatherManager.Action();
        m_battle.MapManager.EarlyAction();

        m_battle.PlayerManager.BeforeAction();
        m_battle.EnemyManager.BeforeAction();
        m_battle.TokenManager.BeforeAction();

        m_battle.BuffManager.Action();
        m_battle.CollisionManager.Action();

        m_battle.PlayerManager.Action();
        m_battle.EnemyManager.Action();
        m_battle.TokenManager.Action();

        m_battle.MissileManager.Action();
        m_battle.DamageFieldManager.Action();
        m_battle.DamageCalcManager.Action();
        m_battle.TimeLimit.Action();
        m_battle.MapManager.LateAction();

        EndStep();
        return StepResult.Normal;
    }

    /// <summary>
    /// While a function changes the field, the fighters move that are marked for it. While something is only shown,
    /// nobody moves.
    /// </summary>
    StepResult HeldStep()
    {
        bool movesField = !IsTimeStopped && m_runner.MovesField;
        if (movesField)
        {
            m_battle.PlayerManager.ActionAnimInCaseOfInvalidPause();
            m_battle.EnemyManager.ActionAnimInCaseOfInvalidPause();
            m_battle.TokenManager.ActionAnimInCaseOfInvalidPause();
            m_battle.MissileManager.HeldAction();
            m_battle.DamageCalcManager.HeldAction();
        }
        if (!m_runner.IsRunning) return StepResult.Held;

        m_runner.Continue(movesField);
        if (!m_runner.IsRunning) Decide();
        return StepResult.Held;
    }

    /// <summary>Also called after the step of the map before the first one.</summary>
    public void EndStep()
    {
        for (int i = 0; i < m_lateActions.Count; i++) m_lateActions[i]();
        m_lateActions.Clear();

        m_runner.ContinueSeparate();
        if (m_runner.HasRegistered) m_runner.Begin();
        if (!m_runner.IsRunning) Decide();
    }

    void Decide()
    {
        var sudden = m_runner.Data;
        if (m_battle.CoreLife < 1 || sudden.SuddenlyLoseFlag) Lose();
        else if (sudden.SuddenlyWinFlag || IsFieldCleared()) WinOrGoOn();

        // These flags decide a single wave. The next one has to be fought again.
        sudden.SuddenlyWinFlag = sudden.SuddenlyLoseFlag = false;
        m_battle.CountupGameTime(1);
    }

    /// <summary>A battle without end can't be lost: it ends, and the score counts.</summary>
    void Lose()
    {
        foreach (var enemy in m_battle.EnemyManager.LostObjects) enemy.CountIfBeaten();
        ChangePhase(m_battle.IsEndless ? eGamePhase.Victory : eGamePhase.Defeat);
    }

    bool IsFieldCleared() =>
        m_battle.EnemyManager.IsExcludeAllBattleObject()
        && m_battle.MapManager.IsAllEventFinished(isCheckNoNeedFlag: true);

    void WinOrGoOn()
    {
        const int MaxEndlessScore = 999;
        if ((m_battle.IsEndless && m_battle.BossKillCount >= MaxEndlessScore) || !m_battle.MapManager.CallNextGroup())
            ChangePhase(eGamePhase.Victory);
    }

    void ReportHoldChange()
    {
        if (m_isHeld == IsHeld) return;

        m_isHeld = IsHeld;
        m_battle.Stage.Hold(m_isHeld);
    }
}
