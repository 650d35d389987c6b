/*
 * Splits the text of one file into sheets in a single pass. Two variables carry the state: name is
 * the title for the next table, or null when one is still due, and sheet is the table that takes
 * rows, or null when the next line must name columns. Mistakes are reported and reading goes on.
 */
namespace kvo.content.tables.sheets;

/// <summary>
/// Reads files of tables: cells separated by tabs, with the names of the columns first. Further tables follow after an
/// empty line and a line "# name".
/// </summary>
public static class SheetReader
{
    public static IReadOnlyList<Sheet> Read(string file, string text, ContentErrors errors)
    {
        string first = Path.GetFileNameWithoutExtension(file);
        string? name = first;
        var sheets = new List<Sheet>();
        Sheet? sheet = null;
        int number = 0;
        foreach (string line in text.TrimEnd('\n').Split('\n'))
        {
            number++;
            // Ends the present table. With the name gone, the next line with text must be a title.
            if (line.TrimEnd().Length == 0)
            {
                name = null;
                sheet = null;
            }
            else if (line.Split(' ', 2) is ["#", var title])
            {
                name = $"{first}/{title.Trim()}";
                sheet = null;
            }
            else if (sheet != null)
            {
                AddRow(sheet, number, line.Split('\t'), errors);
            }
            else if (name == null)
            {
                // Reported once: the sheet without columns takes the lines that follow, up to an
                // empty line or a title, and is never added to the result.
                errors.Add(file, number, "a further table begins with a line \"# name\"");
                name = $"{first}/{number}";
                sheet = new Sheet(name, file, number, []);
            }
            else
            {
                string[] columns = line.Split('\t');
                if (columns.GroupBy(column => column).FirstOrDefault(same => same.Count() > 1) is { } twice)
                    errors.Add(file, number, $"the column \"{twice.Key}\" stands here twice");
                // Repeated names are dropped because Sheet builds a dictionary from them, which
                // would throw on a duplicate key.
                sheet = new Sheet(name, file, number, [.. columns.Distinct()]);
                sheets.Add(sheet);
            }
        }
        return sheets;
    }

    static void AddRow(Sheet sheet, int number, string[] cells, ContentErrors errors)
    {
        // Fewer cells are fine, since SheetRow reads missing ones as empty. A sheet without
        // columns is exempt, as its lines were already covered by one error.
        if (cells.Length > sheet.Columns.Count && sheet.Columns.Count > 0)
            errors.Add(sheet.File, number, $"has {cells.Length} cells; expected at most {sheet.Columns.Count}");
        sheet.Add(number, cells);
    }
}
