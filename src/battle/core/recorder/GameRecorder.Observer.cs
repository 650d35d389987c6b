using System.Xml.Linq;

namespace kvo.battle;

/// <summary>Reports the player's commands to developers.</summary>
public sealed partial class GameRecorder
{
    // Used only by developers; no rule depends on it.
    [NotState] Action<string>? m_observer;
    [NotState] Func<TimeSpan>? m_elapsed;

    /// <summary>Reports each recorded command as a line of XML from now on.</summary>
    /// <param name="elapsed">Returns the time since the beginning of the recording, because the rules have no
    /// clock.</param>
    public void Observe(Action<string> observer, Func<TimeSpan> elapsed) =>
        (m_observer, m_elapsed) = (observer, elapsed);

    void ReportToObserver(GameRecordData record)
    {
        if (m_observer is null || m_elapsed is null) return;

        var time = m_elapsed();
        string text = $"{(int)time.TotalMinutes:00}m{time.Seconds:00}s{time.Milliseconds:000}";
        var frame = new XElement(
            "frame", new XAttribute("num", record.FrameTime), new XAttribute("v", record.NeedsVerify ? 1 : 0),
            new XElement("comment", new XAttribute("time", text), record.Comment));
        if (record.UseActionParamCount > 0)
            frame.Add(new XElement(
                "action", new XAttribute("type", record.Type),
                record.Param.Select(static param => new XElement("param", param))));
        m_observer(frame.ToString(SaveOptions.DisableFormatting));
    }
}
