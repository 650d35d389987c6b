namespace kvo.client.net;

/// <summary>
/// The kinds of lines in the request log. The higher values are commands for the view that shows the log.
/// </summary>
[Flags]
public enum LogEventType
{
    None = 0,
    Info = 1 << 0,
    Verbose = 1 << 1,
    VVerbose = 1 << 2,
    VVVerbose = 1 << 3,
    ServerInfo = 1 << 4,
    ServerVerbose = 1 << 5,
    ServerVVerbose = 1 << 6,
    ServerVVVerbose = 1 << 7,
    Warning = 1 << 23,
    Assertion = 1 << 24,
    Error = 1 << 25,
    Exception = 1 << 26,
    ThisIsLog = (1 << 27) - 1,
    Visible = 1 << 27,
    Invisible = 1 << 28,
    MaskOn = 1 << 29,
    MaskOff = 1 << 30,
    ThisIsOperator = Visible | Invisible | MaskOn | MaskOff,
}
