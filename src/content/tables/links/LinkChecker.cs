/*
 * Holds the tables against three kinds of rules: links, names of numbers, and unique keys. Each
 * Check first asks HasColumns, which reports a missing table or column at the rule's own line and
 * ends that check; errors in the data are reported at their row. Links share the words remembered
 * in m_known, so the tables they point to should be complete before the first check.
 */
using kvo.content.tables.sheets;

namespace kvo.content.tables.links;

/// <summary>Checks that every word in the tables that refers to a line has one.</summary>
public sealed class LinkChecker(SheetBook book, ContentErrors errors)
{
    /// <summary>
    /// The words of a table's columns, collected at first use and kept for further links to the
    /// same columns.
    /// </summary>
    readonly Dictionary<string, HashSet<string>> m_known = [];

    public void Check(Link link)
    {
        if (!HasColumns(link.From, link.Place) || (link.To != null && !HasColumns(link.To, link.Place))) return;
        // The column of the condition belongs to the table that the link starts from.
        if (link.When != null && !HasColumns(link.From with { Columns = [link.When.Column] }, link.Place)) return;

        var known = link.To == null ? [] : WordsOf(link.To);
        string expected = link.To == null
            ? $"expected {string.Join(", ", link.AlsoRight)}" : $"there is none in {link.To.Table}";
        foreach (var row in book[link.From.Table].Rows)
        {
            // Reads as (value equals word) == IsNot: without IsNot, rows with another value are
            // skipped; with it, those with the same value.
            if (link.When is { } when && row[when.Column] == when.Word == when.IsNot) continue;

            foreach (string word in link.From.WordsIn(row)
                .Where(word => !known.Contains(word) && !link.AlsoRight.Contains(word)))
                errors.Add(row.Place, $"{string.Join('+', link.From.Columns)} is \"{word}\"; {expected}");
        }
    }

    public void Check(NameRule rule)
    {
        if (!HasColumns(new LinkEnd(rule.Table, [rule.Number, rule.Name], 0, 0), rule.Place)) return;

        var sheet = book[rule.Table];
        foreach (var row in sheet.Rows)
        {
            // Each enumeration may have its own name for the number, and one match is enough.
            // Numbers without a name and cells that aren't numbers give null, which OfType drops.
            var right = rule.Enumerations.Select(type => int.TryParse(row[rule.Number], out int number)
                ? Enum.GetName(type, number) : null).OfType<string>().ToList();
            if (!right.Contains(row[rule.Name]))
                errors.Add(row.Place, $"{rule.Name} is \"{row[rule.Name]}\"; {row[rule.Number]} is called "
                    + (right.Count == 0 ? "nothing" : string.Join(" or ", right)));
        }

        if (!rule.NeedsAll) return;
        // Except also removes duplicates, so a name that several enumerations share is reported
        // once.
        foreach (string missing in rule.Enumerations.SelectMany(Enum.GetNames)
            .Except(sheet.Rows.Select(row => row[rule.Name])))
            errors.Add(sheet.Place, $"has no line for {missing}");
    }

    public void Check(KeyRule rule)
    {
        if (HasColumns(new LinkEnd(rule.Table, [rule.Column], 0, 0), rule.Place))
            RemoveRepeated(book[rule.Table].Rows, rule.Column, errors);
    }

    /// <summary>
    /// Checks that the values of a column are different in all lines. Repeated lines are removed from the table, so
    /// that further errors can be found.
    /// </summary>
    public static void RemoveRepeated(IEnumerable<SheetRow> rows, string column, ContentErrors errors)
    {
        // The groups are complete before the first row is removed, because ToList reads the rows
        // to their end; removing during the enumeration could break it. The first row of each
        // group stays: of three equal ones, two are reported and removed.
        foreach (var same in rows.GroupBy(row => row[column]).ToList())
            foreach (var row in same.Skip(1))
            {
                errors.Add(row.Place, $"{column} is \"{same.Key}\", which line {same.First().Line} has already");
                row.Sheet.Remove(row);
            }
    }

    HashSet<string> WordsOf(LinkEnd end)
    {
        string key = $"{end.Table} {string.Join('+', end.Columns)}";
        return m_known.TryGetValue(key, out var words)
            ? words : m_known[key] = [.. book[end.Table].Rows.SelectMany(end.WordsIn)];
    }

    /// <summary>
    /// Tells whether the table and its columns exist. Of several missing columns, the first is
    /// reported.
    /// </summary>
    bool HasColumns(LinkEnd end, ContentPlace place)
    {
        if (!book.TryFind(end.Table, out var sheet)) errors.Add(place, $"there is no table \"{end.Table}\"");
        else if (end.Columns.FirstOrDefault(column => !sheet.Has(column)) is { } missing)
            errors.Add(place, $"\"{end.Table}\" has no column \"{missing}\"");
        else return true;
        return false;
    }
}
