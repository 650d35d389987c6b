namespace kvo.client.ui;

/// <summary>
/// Counts something that recovers point by point, such as stamina, and says how long it still takes. It continues
/// between two replies of the server, and while the game stands still.
/// </summary>
public sealed class cCountDownTimer
{
    /// <param name="Interval">How many seconds lie between two steps of the text.</param>
    /// <param name="GetNextTime">Returns when the next point after this moment comes. The action is called for each
    /// point that has come already.</param>
    /// <param name="CountMissing">How many points are missing.</param>
    /// <param name="RecoverSeconds">How many seconds each point takes.</param>
    public sealed record CountDownData(
        int OriginNum, int MaxNum, DateTime LastUpdateTime, float Interval,
            Func<DateTime, Action, DateTime> GetNextTime,
        Func<int> CountMissing, int RecoverSeconds, Action? CountDownCallBack, Action<int>? CurrNumCallBack,
        Action<int>? MaxNumCallBack);

    const string Full = "--:--:--";

    readonly Action m_tick;
    IDisposable? m_disposable;
    CountDownData? m_countDownData;
    bool m_maxFlag;
    int m_localNum;
    DateTime m_nextTime;
    TimeSpan m_shown;
    string? m_text = "";

    public cCountDownTimer() => m_tick = Tick;

    /// <summary>
    /// The remaining time at the last step; empty before the first one. The text is only made when it is read, because
    /// it mostly isn't.
    /// </summary>
    public string Text => m_text ??= $"{m_shown.Days * 24 + m_shown.Hours}:{m_shown.Minutes:D2}:{m_shown.Seconds:D2}";

    /// <param name="maxFlag">Whether the text tells when all points will be back, instead of the next one.</param>
    public void Init(CountDownData data, bool maxFlag)
    {
        m_countDownData = data;
        m_maxFlag = maxFlag;
        m_localNum = 0;
        m_nextTime = data.GetNextTime(data.LastUpdateTime, m_tick);
        PushNumbers();
        m_disposable ??= Observable.Interval(TimeSpan.FromSeconds(data.Interval))
            .Subscribe(_ => Step(), static _ => Log.Info("OnCompleted"));
    }

    public void Stop()
    {
        m_disposable?.Dispose();
        m_disposable = null;
    }

    public int GetNum() => (m_countDownData?.OriginNum ?? 0) + m_localNum;
    public int GetMax() => m_countDownData?.MaxNum ?? 0;
    public bool IsMax() => m_countDownData is not { } data || data.CountMissing() <= 0;

    void Tick() =>
        m_localNum = Math.Max(0, Math.Min(m_localNum + 1, m_countDownData!.MaxNum - m_countDownData.OriginNum));

    // Hot: every second of the game.
    void Step()
    {
        var left = m_nextTime - ClientTime.Now;
        m_shown = left;
        int missing = m_countDownData!.CountMissing();
        // The next point is partly recovered already, so whole intervals are only counted for the others.
        if (m_maxFlag && missing > 0)
            m_shown += TimeSpan.FromSeconds((double)m_countDownData.RecoverSeconds * (missing - 1));
        m_text = IsMax() ? Full : null;
        m_countDownData.CountDownCallBack?.Invoke();
        if (Math.Floor(left.TotalSeconds) > 0) return;

        Tick();
        m_nextTime = m_countDownData.GetNextTime(m_nextTime, m_tick);
        PushNumbers();
    }

    void PushNumbers()
    {
        m_countDownData!.CurrNumCallBack?.Invoke(GetNum());
        m_countDownData.MaxNumCallBack?.Invoke(GetMax());
    }
}
