using System.Reflection;
using kvo.client;
using kvo.database;
using kvo.engine.drawing;

namespace kvo.content.tables.plans;

/// <summary>Reads "tables.txt". Its format is described at its beginning.</summary>
public sealed class PlanReader(string file, ContentErrors errors)
{
    static readonly Assembly[] Assemblies =
        [typeof(DataRow).Assembly, typeof(Material).Assembly, typeof(AssetPath).Assembly];

    readonly TablePlan m_plan = new();

    /// <summary>
    /// The records to which the present line may belong, from the outside in, with their indentation.
    /// </summary>
    readonly Stack<(int Indent, RecordPlan Record)> m_open = new();

    int m_line;

    public TablePlan Read(string text)
    {
        foreach (string line in text.Split('\n'))
        {
            m_line++;
            string words = line.Trim();
            if (words.Length == 0 || words[0] == '#') continue;

            int indent = line.Length - line.TrimStart().Length;
            while (m_open.Count > 0 && m_open.Peek().Indent >= indent) m_open.Pop();

            if (indent == 0) ReadHead(words);
            else if (m_open.Count == 0) Report("stands below nothing that takes fields");
            else if (words.Split(' ', 2) is ["-", var unread]) m_open.Peek().Record.Unread.UnionWith(Words(unread));
            else ReadField(words, indent);
        }
        return m_plan;
    }

    void ReadHead(string words)
    {
        var record = new RecordPlan();
        m_open.Push((0, record));

        if (words.Split(' ', 2) is ["class", var name])
        {
            if (FindType(name) is { } type && !m_plan.Classes.TryAdd(type, record))
                Report($"\"{type.Name}\" stands here a second time");
            return;
        }

        var (left, source) = Halves(words, "<");
        var (path, className) = Halves(left, ":");
        var known = KnownAssets.Find(path);
        var kind = className != null ? FindType(className) : known?.Type;
        if (kind == null)
        {
            if (className == null)
                Report($"\"{path}\" is no asset of the master data; others name their class behind a colon");
            return;
        }

        var (table, column) = source == null ? (null, null) : Halves(source, " by ");
        m_plan.Assets.Add(new AssetPlan(known?.Name ?? path, kind, table, column, record, m_line));
    }

    void ReadField(string words, int indent)
    {
        var fields = m_open.Peek().Record.Fields;
        var (field, source) = Halves(words, "<");
        if (source != null)
        {
            var (lines, group) = Halves(source, " by ");
            var parts = Words(lines);
            var record = new RecordPlan();
            fields.Add(new LinesPlan(field, m_line, parts[0] == "this" ? null : parts[0],
                [.. parts.Skip(1).Select(Condition)], group, record));
            m_open.Push((indent, record));
            return;
        }

        var (left, enumeration) = Halves(words, ":");
        var (name, column) = Halves(left, "=");
        if (column?.StartsWith('"') == true) fields.Add(new ConstantPlan(name, m_line, column.Trim('"')));
        else if (column == null && enumeration == null)
            Report($"\"{words}\" says nothing about the field; expected =, : or <");
        else
            fields.Add(
                new ColumnPlan(name, m_line, column ?? name, enumeration == null ? null : FindType(enumeration)));
    }

    LineCondition Condition(string words)
    {
        var (column, value) = Halves(words, "=");
        if (value == null) Report($"\"{words}\" is no condition; expected COLUMN=OWN or COLUMN=\"TEXT\"");
        return value?.StartsWith('"') == true
            ? new LineCondition(column, value.Trim('"'), null) : new LineCondition(column, null, value);
    }

    Type? FindType(string name)
    {
        var type = Assemblies.SelectMany(assembly => assembly.GetTypes()).FirstOrDefault(type => type.IsCalled(name));
        if (type == null) Report($"there is no class \"{name}\"");
        return type;
    }

    void Report(string message) => errors.Add(file, m_line, message);

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static (string Left, string? Right) Halves(string text, string between)
    {
        int place = text.IndexOf(between, StringComparison.Ordinal);
        return place < 0 ? (text.Trim(), null) : (text[..place].Trim(), text[(place + between.Length)..].Trim());
    }
}
