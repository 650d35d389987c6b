namespace kvo.engine.system;

/// <summary>Texts that the player takes along to other programs.</summary>
public static class Clipboard
{
    /// <summary>The window's way to the system's clipboard; without one the text stays here.</summary>
    public static Action<string>? Device { get; set; }

    /// <summary>The window's way back from there, for texts that other programs wrote.</summary>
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
