using System.Globalization;

namespace kvo.client.ui;

/// <summary>
/// Counts something that comes back point by point between two replies of the server, and says how long it still takes.
/// It goes on while the game stands still.
/// </summary>
public sealed class cCountDownTimer
{
    /// <param name="Interval">How many seconds lie between two steps of the text.</param>
    /// <param name="GetNextTime">Gives the next point after a moment. For each one that lies in the past it calls the
    /// action.</param>
    /// <param name="CountMissing">How many points have yet to come back.</param>
    /// <param name="RecoverSeconds">How many seconds each of them takes.</param>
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
    /// The time that is left, as of the last step; empty before the first. It is written when somebody reads it: mostly
    /// nobody looks.
    /// </summary>
    public string Text =>
        m_text ??= string.Create(CultureInfo.InvariantCulture,
        $"{m_shown.Days * 24 + m_shown.Hours}:{m_shown.Minutes:D2}:{m_shown.Seconds:D2}");

    /// <param name="maxFlag">Whether the text tells when all will be back, not only the next point.</param>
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
        // The next point is on its way already: whole intervals count for the others only.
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
