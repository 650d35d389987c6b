using kvo.content.art;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>
/// Base of the checks for which a line of "links.txt" isn't enough. To add one, derive from it; all derived classes are
/// found automatically.
/// </summary>
abstract class ContentCheck
{
    /// <summary>Runs all checks, each of which reports what it finds to <paramref name="errors"/>.</summary>
    /// <param name="folder">The folder with all content.</param>
    public static void RunAll(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        foreach (var type in typeof(ContentCheck).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(ContentCheck))))
            ((ContentCheck)Activator.CreateInstance(type)!).Run(folder, art, book, errors);
    }

    protected abstract void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors);
}
