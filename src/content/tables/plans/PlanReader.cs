/*
 * Builds a TablePlan from indented lines. A line without indentation opens an asset or a class,
 * and a deeper one adds a field or unread columns to the record on top of the stack m_open. Fields
 * with "<" open a record of their own, so plans nest as deep as the indentation. The plan, the
 * stack and the present place live as long as the reader, so one reader serves one text.
 */
using System.Reflection;
using kvo.client;
using kvo.database;
using kvo.engine.drawing;

namespace kvo.content.tables.plans;

/// <summary>Reads "tables.txt". Its format is described at its beginning.</summary>
public sealed class PlanReader(string file, ContentErrors errors)
{
    /// <summary>
    /// TypeOf searches these in order, and the first type called by the name wins.
    /// </summary>
    static readonly Assembly[] Assemblies =
        [typeof(DataRow).Assembly, typeof(Material).Assembly, typeof(AssetPath).Assembly];

    readonly TablePlan m_plan = new();

    /// <summary>
    /// The records to which the present line may belong, from the outside in, with their indentation.
    /// </summary>
    readonly Stack<(int Indent, RecordPlan Record)> m_open = new();

    /// <summary>
    /// Set before each line is read, so that the plans made from the line can carry its place.
    /// </summary>
    ContentPlace m_place;

    public TablePlan Read(string text)
    {
        WordLines.Read(file, text, errors, (place, line, _) =>
        {
            m_place = place;
            Read(line.Trim(), indent: line.Length - line.TrimStart().Length);
        });
        return m_plan;
    }

    /// <summary>
    /// Closes the records that are indented as far as this line or further, so the top is then its
    /// parent. With records open at 0, 2 and 4, a line at 2 closes those at 4 and 2 and belongs to
    /// the one at 0.
    /// </summary>
    void Read(string words, int indent)
    {
        while (m_open.Count > 0 && m_open.Peek().Indent >= indent) m_open.Pop();

        if (indent == 0) ReadHead(words);
        else if (m_open.Count == 0) throw new FormatException("stands below nothing that takes fields");
        else if (words.Split(' ', 2) is ["-", var unread]) m_open.Peek().Record.Unread.UnionWith(Words(unread));
        else ReadField(words, indent);
    }

    void ReadHead(string words)
    {
        var record = new RecordPlan();
        // Pushed before the head is parsed, so that lines below a rejected head would still find a
        // record and not cause errors of their own.
        m_open.Push((0, record));

        if (words.Split(' ', 2) is ["class", var name])
        {
            if (!m_plan.Classes.TryAdd(TypeOf(name), record))
                throw new FormatException($"\"{name}\" stands here a second time");
            return;
        }

        // "cards/{id}:Card < units by id" gives the path "cards/{id}", the class "Card", the table
        // "units" and the grouping column "id". A class written here goes before that of a known
        // asset, but the known full path is still used.
        var (left, source) = Halves(words, "<");
        var (path, className) = Halves(left, ":");
        var known = KnownAssets.Find(path);
        var kind = className != null ? TypeOf(className)
            : known?.Type ?? throw new FormatException(
                $"\"{path}\" is no asset of the master data; others name their class behind a colon");

        var (table, column) = source == null ? (null, null) : Halves(source, " by ");
        m_plan.Assets.Add(new AssetPlan(known?.Name ?? path, kind, table, column, record, m_place));
    }

    void ReadField(string words, int indent)
    {
        // Fetched before the new record is pushed; afterwards the top of the stack would be the
        // field's own record instead of its parent.
        var fields = m_open.Peek().Record.Fields;
        var (field, source) = Halves(words, "<");
        if (source != null)
        {
            var record = new RecordPlan();
            m_open.Push((indent, record));
            var (lines, group) = Halves(source, " by ");
            if (Words(lines) is not [var table, .. var conditions])
                throw new FormatException($"\"{words}\" has no lines; expected a table or this behind <");

            fields.Add(new LinesPlan(field, m_place, table == "this" ? null : table,
                [.. conditions.Select(Condition)], group, record));
            return;
        }

        // "kind=type:Color" fills the field "kind" from the column "type" by way of the
        // enumeration "Color". "kind:Color" names no column, so the field's own name serves as
        // one.
        var (left, enumeration) = Halves(words, ":");
        var (name, column) = Halves(left, "=");
        if (column?.StartsWith('"') == true) fields.Add(new ConstantPlan(name, m_place, column.Trim('"')));
        else if (column == null && enumeration == null)
            throw new FormatException($"\"{words}\" says nothing about the field; expected =, : or <");
        else
            fields.Add(
                new ColumnPlan(name, m_place, column ?? name, enumeration == null ? null : TypeOf(enumeration)));
    }

    /// <summary>
    /// unit="5" compares the column with the text 5, while unit=id compares it with the record's
    /// own column "id". The opening quote decides.
    /// </summary>
    static LineCondition Condition(string words) => Halves(words, "=") switch
    {
        (_, null or "") =>
            throw new FormatException($"\"{words}\" is no condition; expected COLUMN=OWN or COLUMN=\"TEXT\""),
        (var column, ['"', ..] value) => new LineCondition(column, value.Trim('"'), null),
        var (column, own) => new LineCondition(column, null, own),
    };

    static Type TypeOf(string name) =>
        Assemblies.SelectMany(assembly => assembly.GetTypes()).FirstOrDefault(type => type.IsCalled(name))
            ?? throw new FormatException($"there is no class \"{name}\"");

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>
    /// Splits at the first occurrence only. Right is null when the separator is missing, but empty
    /// when nothing stands behind it; callers tell the two apart.
    /// </summary>
    static (string Left, string? Right) Halves(string text, string between)
    {
        int place = text.IndexOf(between, StringComparison.Ordinal);
        return place < 0 ? (text.Trim(), null) : (text[..place].Trim(), text[(place + between.Length)..].Trim());
    }
}
