namespace kvo.battle;

/// <summary>The time within which something has to be done. It stands still until somebody sets it.</summary>
public sealed class GameTimeLimitCounter
{
    Action? m_finishAction;

    /// <summary>Steps left.</summary>
    public int NowTime { get; private set; }

    /// <summary>It counts and hasn't run out yet.</summary>
    public bool IsDoing => m_finishAction is not null;

    /// <summary>A new limit takes the place of the one before.</summary>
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
