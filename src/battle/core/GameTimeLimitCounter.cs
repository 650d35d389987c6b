namespace kvo.battle;

/// <summary>A time limit. It doesn't count before it is set.</summary>
public sealed class GameTimeLimitCounter
{
    Action? m_finishAction;

    /// <summary>The steps that are left.</summary>
    public int NowTime { get; private set; }

    /// <summary>Whether a limit is set and hasn't run out.</summary>
    public bool IsDoing => m_finishAction is not null;

    /// <summary>Sets a limit, which replaces the previous one.</summary>
    public void SetData(int time, Action? finishAction)
    {
        if (finishAction is null) return;

        NowTime = time;
        m_finishAction = finishAction;
    }

    public void Action()
    {
        if (NowTime <= 0 || --NowTime > 0) return;

        var finish = m_finishAction;
        m_finishAction = null;
        finish?.Invoke();
    }
}
