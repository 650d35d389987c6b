namespace kvo.engine.text;

/// <summary>
/// The files of the game's fonts, which come with it: what a machine has itself differs from one to the next.
/// </summary>
public static class FontFiles
{
    public static string PathOf(string name) => Path.Combine(AppContext.BaseDirectory, "fonts", name);
}
