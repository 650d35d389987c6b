namespace kvo.content.builder;

/// <summary>The folders of a build.</summary>
/// <param name="Content">The folder with "game", "look", "sound" and "templates".</param>
/// <param name="Output">The folder for the asset host's files, and for "builtin.bytes", which the program itself
/// reads.</param>
/// <param name="Cache">The folder of finished files. Several source folders can share it.</param>
public sealed record BuildFolders(string Content, string Output, string Cache)
{
    const string Sources = "src/content";

    /// <summary>The source folder that this program was built from.</summary>
    public static string UsualContent
    {
        get
        {
            for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
                if (Directory.Exists(Path.Combine(folder.FullName, Sources)))
                    return Path.Combine(folder.FullName, Sources);
            throw new DirectoryNotFoundException($"{AppContext.BaseDirectory} doesn't lie in the source folder, "
                + "so there is nothing to build content from.");
        }
    }

    /// <summary>The folder that KVO_CACHE names, or one of the user's.</summary>
    public static string UsualCache
    {
        get
        {
            if (Environment.GetEnvironmentVariable("KVO_CACHE") is { Length: > 0 } named) return named;
            if (Environment.GetEnvironmentVariable("XDG_CACHE_HOME") is { Length: > 0 } caches)
                return Path.Combine(caches, "kvo");

            string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
            // Without a home folder, the cache would be created in the current folder.
            if (home == "") return Path.Combine(Path.GetTempPath(), "kvo-cache");

            return OperatingSystem.IsWindows()
                ? Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData),
                    "kvo", "cache")
                : Path.Combine(home, ".cache", "kvo");
        }
    }
}
