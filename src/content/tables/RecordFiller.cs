/*
 * Creates records by reflection and fills them in two passes: first the fields that a plan
 * describes, by column, constant or lines, then, in FillByName, those that share their name with a
 * column. FillFromLines and FillAll call Fill again for nested records, so plans can nest as
 * records do. Faults found in plans and cells are added to the errors while the rest is still
 * filled, so a returned record can be incomplete.
 */
using System.Reflection;
using kvo.content.tables.cells;
using kvo.content.tables.plans;
using kvo.content.tables.sheets;

namespace kvo.content.tables;

/// <summary>
/// Fills records from the lines of tables. A column fills the field with the same name; "tables.txt" describes all
/// exceptions. Empty cells leave the default value of a field.
/// </summary>
public sealed class RecordFiller(TablePlan plan, SheetBook book, ContentErrors errors)
{
    /// <param name="isPart">Whether the record shares its lines with the one around it. It then uses only the columns
    /// that it knows.</param>
    public object Fill(Type type, RecordPlan place, IReadOnlyList<SheetRow> lines, bool isPart = false)
    {
        object record = Activator.CreateInstance(type)!;
        var fields = FieldMap.Of(type);
        // The plan of this place comes first, then those of the class and its bases. DistinctBy
        // keeps the first entry for a field, so the nearer plan wins.
        var plans = PlansFor(type).Prepend(place).ToList();
        var planned = plans.SelectMany(known => known.Fields).DistinctBy(field => field.Field).ToList();

        foreach (var field in planned)
        {
            if (fields.Find(field.Field) is not { } info)
                errors.Add(field.Place, $"{type.Name} has no field \"{field.Field}\"");
            else if (field is ColumnPlan column) FillFromColumn(record, info, column, lines);
            else if (field is ConstantPlan constant)
                Set(record, info, constant.Text, field.Place, field.Field);
            else if (field is LinesPlan rows) FillFromLines(record, info, rows, lines);
        }

        if (lines.Count > 0) FillByName(record, type, plans, planned, lines, isPart);
        return record;
    }

    void FillByName(object record, Type type,
        List<RecordPlan> plans, List<FieldPlan> planned, IReadOnlyList<SheetRow> lines, bool isPart)
    {
        var sheet = lines[0].Sheet;
        // A column that a plan reads for another field counts as used and isn't reported below,
        // but it still fills an unplanned field of its own name.
        var read = planned.OfType<ColumnPlan>().Select(column => column.Column).ToHashSet();
        bool maySkip = isPart || plans.Any(known => known.SharesItsLines || known.Unread.Contains("*"));
        foreach (string column in sheet.Columns)
        {
            // A planned field isn't filled again from the column of its own name, even if its plan
            // reads a different column.
            if (planned.Any(field => field.Field == column) || plans.Any(known => known.Unread.Contains(column)))
                continue;

            if (FieldMap.Of(type).Find(column) is { } info) Set(record, info, lines, column);
            else if (!maySkip && !read.Contains(column))
                errors.Add(sheet.Place, $"the column \"{column}\" fits no field of {type.Name}; "
                    + $"if it isn't for the game, name it behind \"-\" in tables.txt");
        }
    }

    void FillFromColumn(object record, FieldInfo info, ColumnPlan column, IReadOnlyList<SheetRow> lines)
    {
        if (lines.Count == 0) return;
        if (!lines[0].Sheet.Has(column.Column))
        {
            errors.Add(column.Place, $"the table \"{lines[0].Sheet.Name}\" has no column \"{column.Column}\"");
            return;
        }

        // With an enumeration the cell names a member, but the field is given the member's number
        // as an int.
        if (column.Enumeration == null) Set(record, info, lines, column.Column);
        else if (lines[0][column.Column] is { Length: > 0 } text)
            Try(lines[0].Place, column.Column, text,
                () => info.SetValue(record, Convert.ToInt32(CellReader.ReadMember(column.Enumeration, text))));
    }

    void FillFromLines(object record, FieldInfo info, LinesPlan rows, IReadOnlyList<SheetRow> own)
    {
        var lines = own;
        if (rows.Table != null)
        {
            if (!book.TryFind(rows.Table, out var sheet))
            {
                errors.Add(rows.Place, $"there is no table \"{rows.Table}\"");
                return;
            }
            lines = sheet.Rows;
        }
        // This has to come before the filter, which reads own[0]: if a condition refers to the own
        // line and there is none, its column counts as missing.
        if (MissingColumn(rows, lines, own) is { } missing)
        {
            errors.Add(rows.Place, $"there is no column \"{missing}\"");
            return;
        }
        lines = [.. lines.Where(line => rows.Conditions.All(
            condition => line[condition.Column] == (condition.Text ?? own[0][condition.Own!])))];

        // The column that selects the lines needn't be a field of the record.
        rows.Record.Unread.UnionWith(rows.Conditions.Select(condition => condition.Column)
            .Where(column => !HasField(info.FieldType, column)));
        // Unread has to be extended before this, because the nested FillByName could otherwise
        // report the selecting column. A list is set even if no line is left, whereas a single
        // record then keeps its default.
        if (CellReader.ElementOf(info.FieldType) is { } element)
            info.SetValue(record, CellReader.ListOf(info.FieldType, [.. FillAll(element, rows, lines)]));
        else if (lines.Count > 0)
            info.SetValue(record, Fill(info.FieldType, rows.Record, lines, isPart: rows.Table == null));
    }

    static string? MissingColumn(LinesPlan rows, IReadOnlyList<SheetRow> lines, IReadOnlyList<SheetRow> own)
    {
        // OfType drops the nulls of an absent GroupBy and of conditions without an own column. If
        // there are no lines, there is no sheet to ask, so the inner columns aren't checked.
        var inside = rows.Conditions.Select(condition => condition.Column).Append(rows.GroupBy).OfType<string>();
        var outside = rows.Conditions.Select(condition => condition.Own).OfType<string>();
        return inside.FirstOrDefault(column => lines.Count > 0 && !lines[0].Sheet.Has(column))
            ?? outside.FirstOrDefault(column => own.Count == 0 || !own[0].Sheet.Has(column));
    }

    IEnumerable<object> FillAll(Type element, LinesPlan rows, IReadOnlyList<SheetRow> lines)
    {
        foreach (var group in SheetRow.Group(lines, rows.GroupBy))
        {
            // For an abstract class the first line of the group decides what is created. If
            // ClassOf finds nothing, it has added an error and the group is left out.
            if (!element.IsAbstract) yield return Fill(element, rows.Record, group);
            else if (ClassOf(element, group[0]) is { } derived) yield return Fill(derived, rows.Record, group);
        }
    }

    /// <summary>The class of an entry. If there can be several, the column "class" names it.</summary>
    Type? ClassOf(Type type, SheetRow line)
    {
        string name = line["class"];
        // IsSubclassOf accepts indirect descendants too, but not the type itself. Only the
        // assembly of the base class is searched.
        var derived = type.Assembly.GetTypes().FirstOrDefault(known => known.Name == name && known.IsSubclassOf(type));
        if (derived == null)
            errors.Add(line.Place, $"class is \"{name}\"; expected a class derived from {type.Name}");
        return derived;
    }

    /// <summary>Fills a field. A list uses all lines, everything else only the first one.</summary>
    void Set(object record, FieldInfo info, IReadOnlyList<SheetRow> lines, string column)
    {
        // The cell of a single line can hold a whole list, which CellReader splits. With several
        // lines each cell is one entry: "a", "" and "b" give two entries at most, as an unreadable
        // one is left out.
        if (lines.Count == 1 || CellReader.ElementOf(info.FieldType) is not { } element)
        {
            Set(record, info, lines[0][column], lines[0].Place, column);
            return;
        }

        var entries = new List<object>();
        foreach (var line in lines.Where(line => line[column] != ""))
            Try(line.Place, column, line[column],
                () => entries.Add(CellReader.Read(element, line[column])));
        info.SetValue(record, CellReader.ListOf(info.FieldType, entries));
    }

    void Set(object record, FieldInfo info, string text, ContentPlace place, string column)
    {
        if (text == "") return;
        if (!CellReader.CanRead(info.FieldType))
            errors.Add(place, $"{column} can't be read from a cell: it is a {info.FieldType.Name}");
        else
            Try(place, column, text,
                () => info.SetValue(record, Padded(CellReader.Read(info.FieldType, text), info.GetValue(record))));
    }

    /// <summary>Fills an array up to its fixed length.</summary>
    static object Padded(object value, object? present)
    {
        // A default array of 4 places and a cell with 2 entries give these 2, followed by the last
        // 2 defaults. A cell with 4 or more entries replaces the whole array.
        if (value is not Array entries || present is not Array places || places.Length <= entries.Length) return value;

        var all = (Array)places.Clone();
        entries.CopyTo(all, 0);
        return all;
    }

    /// <summary>
    /// CellReader isn't told the column, so its message is extended here before errors.Try receives
    /// the exception together with the place.
    /// </summary>
    void Try(ContentPlace place, string column, string text, Action read) => errors.Try(place, () =>
    {
        try
        {
            read();
        }
        catch (FormatException fault)
        {
            throw new FormatException($"{column} is \"{text}\"; {fault.Message}");
        }
    });

    static bool HasField(Type type, string name) => FieldMap.Of(CellReader.ElementOf(type) ?? type).Find(name) != null;

    IEnumerable<RecordPlan> PlansFor(Type type)
    {
        // Goes from the class itself up to its bases; Fill relies on this order to let a derived
        // class override the plan of its base.
        for (var level = type; level != null; level = level.BaseType)
        {
            if (plan.Classes.TryGetValue(level, out var known)) yield return known;
        }
    }
}
