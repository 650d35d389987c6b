namespace Vantor.Sdk;

/// <summary>The log messages of the platform's side of the game. Listeners decide what is written down.</summary>
public static class Logger
{
    /// <param name="Context">The object that the message is about, for developers.</param>
    public sealed record Entry(LogLevel Level, string Message, object? Context);

    static readonly Subject<Entry> Entries = new();

    public static Observable<Entry> logStream => Entries;

    public static void Log(object? message, object? context = null) => Add(LogLevel.Info, message, context);
    public static void LogWarning(object? message, object? context = null) => Add(LogLevel.Warning, message, context);
    public static void LogError(object? message, object? context = null) => Add(LogLevel.Error, message, context);
    public static void LogException(Exception error, object? context = null) => Add(LogLevel.Error, error, context);

    public static void LogFormat(string format, params object?[] arguments) => Log(Format(format, arguments));

    public static void LogWarningFormat(string format, params object?[] arguments) =>
        LogWarning(Format(format, arguments));

    public static void LogErrorFormat(string format, params object?[] arguments) => LogError(Format(format, arguments));

    static string Format(string format, object?[] arguments) => string.Format(format, arguments);

    static void Add(LogLevel level, object? message, object? context) =>
        Entries.OnNext(new Entry(level, message?.ToString() ?? "", context));
}
