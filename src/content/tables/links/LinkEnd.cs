using kvo.content.tables.sheets;

namespace kvo.content.tables.links;

/// <summary>
/// The words of one column, or of two together. In the latter case the last cell may contain several, separated by
/// commas.
/// </summary>
/// <param name="Words">Above 0: entries are separated by semicolons, and this many words of each are used.</param>
/// <param name="Place">Above 0: only this one of several values that are separated by slashes is used.</param>
public sealed record LinkEnd(string Table, IReadOnlyList<string> Columns, int Words, int Place)
{
    public IEnumerable<string> WordsIn(SheetRow row)
    {
        if (Columns.Count > 1)
        {
            var cells = Columns.Select(column => row[column]).ToList();
            return cells.All(cell => cell == "")
                ? [] : cells[^1].Split(',').Select(last => string.Join(' ', [.. cells[..^1], last]));
        }

        string text = row[Columns[0]];
        if (Place > 0) text = text.Split('/').ElementAtOrDefault(Place - 1) ?? "";
        var entries =
            text.Split(Words > 0 ? ';' : ',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        return Words > 0 ? entries.Select(entry => string.Join(' ', entry.Split(' ').Take(Words))) : entries;
    }
}
