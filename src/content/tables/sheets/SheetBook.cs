/*
 * Holds the sheets of a folder under their full names, so a further table is found as
 * "units/token_data" and not through "units". Read fills the book from SheetReader's results and
 * reports clashes, while the indexer throws for an unknown name and TryFind returns false.
 */
using System.Diagnostics.CodeAnalysis;

namespace kvo.content.tables.sheets;

/// <summary>All tables by their names.</summary>
public sealed class SheetBook
{
    readonly Dictionary<string, Sheet> m_sheets = [];

    /// <exception cref="ContentException">There is no such table.</exception>
    public Sheet this[string name] => m_sheets.TryGetValue(name, out var sheet)
        ? sheet
        : throw new ContentException(new ContentPlace($"{name.Split('/')[0]}.tsv", 1), $"there is no table \"{name}\"");

    public IEnumerable<string> Names => m_sheets.Keys;

    public bool TryFind(string name, [NotNullWhen(true)] out Sheet? sheet) => m_sheets.TryGetValue(name, out sheet);

    /// <summary>
    /// Throws an ArgumentException if the name is taken, unlike Read, which reports it.
    /// </summary>
    public void Add(Sheet sheet) => m_sheets.Add(sheet.Name, sheet);

    /// <summary>Reads all files of tables in a folder.</summary>
    public static SheetBook Read(string folder, ContentErrors errors)
    {
        var book = new SheetBook();
        // The fixed order keeps errors in the same sequence on every system and decides which of
        // two equal names stays: the first.
        foreach (string path in Directory.EnumerateFiles(folder, "*.tsv").Order(StringComparer.Ordinal))
        {
            foreach (var sheet in SheetReader.Read(Path.GetFileName(path), File.ReadAllText(path), errors))
            {
                if (!book.m_sheets.TryAdd(sheet.Name, sheet))
                    errors.Add(sheet.Place, $"a table \"{sheet.Name}\" exists already");
            }
        }
        return book;
    }
}
