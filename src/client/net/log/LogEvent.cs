namespace kvo.client.net;

/// <summary>One line of the request log, or a command for the view that shows the log.</summary>
public readonly record struct LogEvent(LogEventType Type, string Message, Exception? Exception = null)
{
    public LogEvent(string message) : this(LogEventType.Info, message) { }
}
