namespace kvo.engine.loop;

public enum LogLevel { Info, Warning, Error }

/// <summary>
/// The log with its switch. Secrets must never be written into it: log the name of a thing instead of its content.
/// </summary>
public static class Log
{
    static readonly bool StaysOn = Environment.GetEnvironmentVariable("KVO_LOG") == "1";

    /// <summary>The game switches its log off at the start; a developer's setting, KVO_LOG=1, keeps it on.</summary>
    public static bool IsOn
    {
        get => field || StaysOn;
        set;
    } = true;

    public static event Action<LogLevel, string>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Error(Exception error, string where) => Write(LogLevel.Error, $"{where}: {error}");

    static void Write(LogLevel level, string text)
    {
        if (IsOn) Written?.Invoke(level, text);
    }
}
