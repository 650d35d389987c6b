namespace kvo.content.tables.sheets;

/// <summary>A written table: named columns, and a line for each thing.</summary>
public sealed class Sheet(string name, string file, int line, IReadOnlyList<string> columns)
{
    readonly Dictionary<string, int> m_places = columns.Select((column, place) => (column, place))
        .ToDictionary(entry => entry.column, entry => entry.place);
    readonly List<SheetRow> m_rows = [];

    /// <summary>
    /// The table's name: "units" for the first one of "units.tsv", "units/token_data" for a further one.
    /// </summary>
    public string Name => name;
    public string File => file;

    /// <summary>The line with the names of the columns.</summary>
    public int Line => line;
    public ContentPlace Place => new(file, line);
    public IReadOnlyList<string> Columns => columns;
    public IReadOnlyList<SheetRow> Rows => m_rows;

    public bool Has(string column) => m_places.ContainsKey(column);

    /// <summary>Finds the first line with this value in a column.</summary>
    public SheetRow? Find(string column, string value) => m_rows.Find(row => row[column] == value);

    public void Add(int line, IReadOnlyList<string> cells) => Add(new ContentPlace(file, line), cells);

    /// <summary>Adds a line that comes from another file, such as a story.</summary>
    public void Add(ContentPlace place, IReadOnlyList<string> cells) => m_rows.Add(new SheetRow(this, place, cells));

    public void Remove(SheetRow row) => m_rows.Remove(row);

    /// <summary>
    /// Creates a sheet that is derived from this one. Its lines remember the lines from which they come.
    /// </summary>
    public Sheet Derive(string name, params string[] columns) => new(name, file, line, columns);

    internal int PlaceOf(string column) => m_places.GetValueOrDefault(column, -1);
}
