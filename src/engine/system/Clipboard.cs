namespace kvo.engine.system;

/// <summary>Texts for other programs.</summary>
public static class Clipboard
{
    /// <summary>Writes to the system's clipboard; set by the window. Without it, texts stay in the game.</summary>
    public static Action<string>? Device { get; set; }

    /// <summary>Reads the system's clipboard; set by the window.</summary>
    public static Func<string>? Source { get; set; }

    /// <summary>The text that the game wrote last.</summary>
    public static string Text { get; private set; } = "";

    public static string Read() => Source?.Invoke() ?? Text;

    public static void Write(string text)
    {
        Text = text;
        Device?.Invoke(text);
    }
}
