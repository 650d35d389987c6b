namespace kvo.engine.text;

/// <summary>The game's fonts. They are part of it, because those of the machines differ.</summary>
public static class FontFiles
{
    public static string PathOf(string name) => Path.Combine(AppContext.BaseDirectory, "fonts", name);
}
