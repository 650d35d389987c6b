/*
 * Turns each line of an asset file into finished paths and drawings by replacing the fields in its
 * two patterns. All walks the lines and hands each to Read, which decides where values come from:
 * nowhere, a list of names, or the rows of tables with an optional joined row. Read wraps that
 * choice in a lookup function, and Name and Fill apply it without knowing the source. A lookup
 * that returns null means that the value is missing, which Fill reports.
 */
using System.Text.RegularExpressions;
using kvo.content.tables.sheets;

namespace kvo.content.art.assets;

/// <summary>Fills the lines of an asset file from the tables.</summary>
sealed partial class AssetNames(AssetFile file, SheetBook book, ContentErrors errors)
{
    /// <summary>Lists each path once. If several lines name it, the first one counts.</summary>
    public IEnumerable<AssetName> All()
    {
        var names = new List<AssetName>();
        // Read is lazy for names and tables, so AddRange must stay inside Try: only here are the
        // rows filled and a line's exceptions thrown.
        foreach (var line in file.Lines) errors.Try(line.Place, () => names.AddRange(Read(line)));
        return names.Where(name => name.Path.Length > 0).DistinctBy(name => name.Path);
    }

    IEnumerable<AssetName> Read(AssetLine line)
    {
        if (line.Tables.Count + line.Names.Count == 0) return [Name(line, _ => null)];
        // A name answers only to the field without a column: "enemy/{}" with the name "bat" gives
        // "enemy/bat".
        return line.Names.Select(name => Name(line, column => column.Length == 0 ? name : null))
            .Concat(line.Tables.SelectMany(table => Read(line, table)));
    }

    IEnumerable<AssetName> Read(AssetLine line, string table)
    {
        var joined = line.Join is { } join ? SheetOf(join.Table, join.Pairs.Select(static pair => pair.Column)) : null;
        return SheetOf(table, line.Join?.Pairs.Select(static pair => pair.Own) ?? []).Rows.Select(row =>
        {
            var other = joined?.Rows.FirstOrDefault(
                found => line.Join!.Pairs.All(pair => found[pair.Column] == row[pair.Own]));
            // The table's own column wins over a column of the same name in the joined row. No
            // matching row leaves the joined columns without a value.
            return Name(line, column => row.Sheet.Has(column)
                ? row[column] : other?.Sheet.Has(column) == true ? other[column] : null, row);
        });
    }

    Sheet SheetOf(string table, IEnumerable<string> columns)
    {
        if (!book.TryFind(table, out var sheet)) throw new FormatException($"there is no table \"{table}\"");
        return columns.FirstOrDefault(column => !sheet.Has(column)) is { } missing
            ? throw new FormatException($"\"{table}\" has no column \"{missing}\"") : sheet;
    }

    AssetName Name(AssetLine line, Func<string, string?> find, SheetRow? row = null) =>
        new(Fill(line, line.Path, find), Fill(line, line.Drawing, find),
            line.Title == null ? null : find(line.Title), line.Place, row);

    /// <summary>
    /// Replaces the fields of a pattern. With the cell "7", "{id:3}" gives "007"; with "a.b",
    /// "{id:_}" gives "a_b". A number form leaves a cell that is no integer as it is.
    /// </summary>
    string Fill(AssetLine line, string pattern, Func<string, string?> find) => Field().Replace(pattern, match =>
    {
        var cell = find(match.Groups["column"].Value);
        var form = match.Groups["form"].Value;
        if (match.Groups["words"].Success && cell != null) cell = file.Translate(match.Groups["words"].Value, cell);
        if (cell == null)
        {
            errors.Add(line.Place, $"{match.Value} has no value");
            return "";
        }
        if (form == "_") return cell.Replace('.', '_');
        return form.Length > 0 && int.TryParse(cell, out int number) ? number.ToString($"D{form}") : cell;
    });

    [GeneratedRegex(@"\{(?<column>[^:@}]*)(:(?<form>[^}]+))?(@(?<words>[^}]+))?\}")]
    private static partial Regex Field();
}
