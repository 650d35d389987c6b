namespace kvo.content.tables.sheets;

/// <summary>One line of a table.</summary>
public sealed class SheetRow(Sheet sheet, ContentPlace place, IReadOnlyList<string> cells)
{
    public Sheet Sheet => sheet;
    public int Line => place.Line;
    public ContentPlace Place => place;

    /// <summary>The text in a column; empty if the line ends before it.</summary>
    public string this[string column]
    {
        get
        {
            int place = sheet.PlaceOf(column);
            if (place < 0)
                throw new ContentException(sheet.Place, $"has no column \"{column}\"");
            return place < cells.Count ? cells[place] : "";
        }
    }

    /// <summary>Reads a whole number.</summary>
    /// <exception cref="ContentException">The cell contains something else.</exception>
    public int Whole(string column) => int.TryParse(this[column], out int number)
        ? number
        : throw new ContentException(Place, $"{column} is \"{this[column]}\"; expected a whole number");

    /// <summary>
    /// Groups lines with the same value in a column. Without a column, each line is a group of its own.
    /// </summary>
    public static IReadOnlyList<IReadOnlyList<SheetRow>> Group(IReadOnlyList<SheetRow> lines, string? column) =>
        column == null ? [.. lines.Select(line => (SheetRow[])[line])]
            : [.. lines.GroupBy(line => line[column]).Select(group => group.ToList())];

    /// <summary>Copies the line's cells, some of them replaced.</summary>
    public IReadOnlyList<string> With(params (string Column, string Text)[] changes) =>
        [.. sheet.Columns.Select(column => changes.FirstOrDefault(change => change.Column == column).Text
            ?? this[column])];
}
