/*
 * Looks for a font by file name through a fixed list of folders; the first match wins, so a font
 * beside the program goes before one of the system.
 */
namespace kvo.window.text;

/// <summary>Finds font files where systems keep them.</summary>
public static class FontFiles
{
    static readonly string[] Folders =
    [
        Path.Combine(AppContext.BaseDirectory, "fonts"),
        "/usr/share/fonts",
        "/usr/local/share/fonts",
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".local/share/fonts"),
        "/Library/Fonts",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts),
    ];

    public static byte[] Read(string name)
    {
        foreach (var folder in Folders)
        {
            // GetFolderPath gives an empty text for a folder the system doesn't have, and
            // EnumerateFiles throws on a missing one.
            if (folder.Length == 0 || !Directory.Exists(folder)) continue;

            foreach (var path in Directory.EnumerateFiles(folder, name, SearchOption.AllDirectories))
                return File.ReadAllBytes(path);
        }
        throw new FileNotFoundException(
            $"The font file {name} is missing; on Debian install fonts-mplus and fonts-morisawa-bizud-gothic.", name);
    }
}
