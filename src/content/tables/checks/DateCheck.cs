using System.Globalization;
using kvo.content.tables.sheets;

namespace kvo.content.tables.checks;

/// <summary>Finds dates that client and server couldn't read while somebody plays.</summary>
static class DateCheck
{
    /// <summary>The ends of the names of columns that hold dates.</summary>
    static readonly string[] Columns = ["_dt", "_at", "date", "Date"];

    public static void Run(SheetBook book, TableErrors errors)
    {
        foreach (var sheet in book.Names.Select(name => book[name]))
            foreach (string column in sheet.Columns.Where(column => Columns.Any(column.EndsWith)))
                foreach (var row in sheet.Rows.Where(row => !IsDate(row[column])))
                    errors.Add(sheet.File, row.Line,
                        $"{column} is \"{row[column]}\"; expected a date such as 2026/12/01 05:00:00");
    }

    static bool IsDate(string text) =>
        text == "" || DateTime.TryParse(text, CultureInfo.InvariantCulture, out _);
}
