/*
 * Tries every date and period in the book's sheets with GameCalendar.TermAt, and reports the row
 * if that throws a FormatException. Which columns hold dates is known only from the names in Terms
 * and Dates, so a column with a new name has to be added there to be checked.
 */
using kvo.content.art;
using kvo.content.tables.sheets;
using kvo.database;

namespace kvo.content.tables.checks;

/// <summary>Finds dates and periods that client and server couldn't read during the game.</summary>
sealed class DateCheck : ContentCheck
{
    /// <summary>The columns in which periods begin and end. Some tables have only the end.</summary>
    static readonly (string Start, string End)[] Terms =
    [
        ("openTime", "closeTime"), ("open_time", "close_time"), ("startDate", "endDate"), ("start_date", "end_date"),
        ("start_at", "end_at"), ("start_dt", "end_dt"),
    ];

    static readonly string[] Dates = ["date", "event_date", "post_date", "expire_at"];

    protected override void Run(string folder, ArtLibrary art, SheetBook book, ContentErrors errors)
    {
        foreach (var sheet in book.Names.Select(name => book[name]))
        {
            // The end column decides whether a pair applies. If the sheet lacks the start column,
            // null stands for it and the end is checked alone.
            foreach (var (start, end) in Terms.Where(term => sheet.Has(term.End)))
                foreach (var row in sheet.Rows) Check(sheet, row, sheet.Has(start) ? start : null, end);
            foreach (string date in Dates.Where(sheet.Has))
                foreach (var row in sheet.Rows) Check(sheet, row, null, date);
        }

        void Check(Sheet sheet, SheetRow row, string? start, string end)
        {
            try
            {
                // The result is dropped, as only the exception matters here. A missing start is
                // passed as empty text.
                GameCalendar.TermAt(DateTime.UnixEpoch, start is null ? "" : row[start], row[end]);
            }
            catch (FormatException)
            {
                errors.Add(row.Place, (start is null ? "" : $"{start} is \"{row[start]}\", ")
                    + $"{end} is \"{row[end]}\"; expected dates such as 2026/12/01 05:00:00"
                    + (start is null ? "" : ", or two days that come again, such as */12/01, */*/01 or Sat"));
            }
        }
    }
}
