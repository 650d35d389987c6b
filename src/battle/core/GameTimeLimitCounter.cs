namespace kvo.battle;

/// <summary>A time limit. It doesn't count before it is set.</summary>
public sealed class GameTimeLimitCounter
{
    Action? m_finishAction;

    /// <summary>The steps that are left.</summary>
    public int NowTime { get; private set; }

    /// <summary>Whether a limit is set and hasn't run out.</summary>
    public bool IsDoing => m_finishAction is not null;

    /// <summary>Whether the player wins when the time is over. Otherwise the player loses.</summary>
    public bool BringsVictory { get; private set; }

    public bool HasRunOut { get; private set; }

    /// <summary>Sets a limit, which replaces the previous one.</summary>
    public void SetData(int time, bool bringsVictory, Action? finishAction)
    {
        if (finishAction is null) return;

        (NowTime, BringsVictory, HasRunOut) = (time, bringsVictory, false);
        m_finishAction = finishAction;
    }

    public void Action()
    {
        if (NowTime <= 0 || --NowTime > 0) return;

        HasRunOut = true;
        var finish = m_finishAction;
        m_finishAction = null;
        finish?.Invoke();
    }
}
