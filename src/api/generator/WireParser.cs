using System.Text.RegularExpressions;

namespace kvo.api.generator;

/// <summary>Reads a description file; README.md beside the descriptions tells what one looks like.</summary>
sealed class WireParser
{
    static readonly int[] Statuses = [200, 400, 401, 404, 409, 422, 503];
    static readonly Regex OperationLine = new(@"^operation (\w+) +(Post|Put) (\S+) +(aes|rsa|plain) +(\d+(?: \d+)*)$");
    static readonly Regex RecordLine = new(@"^record (\w+)$");
    static readonly Regex FieldLine =
        new(@"^(?<indent> +)(?<key>\w+)(?: +(?<type>[^ #][^#]*?))?(?: +# *(?<comment>.*))?$");
    static readonly Regex TypeName = new(@"^\w+(\[\])?$");

    readonly WireFile m_file;

    /// <summary>The open records at each indentation. A line belongs to the last one that is indented less.</summary>
    readonly Stack<(int Indent, WireRecord Record)> m_open = new();

    string m_summary = "";

    WireParser(string path) => m_file = new WireFile(path);

    public static WireFile Parse(string path, string text)
    {
        WireParser parser = new(path);
        string[] lines = text.Split('\n').Select(line => line.TrimEnd()).ToArray();
        for (int i = 0; i < lines.Length; i++)
        {
            int line = i;
            string whole = lines[i];
            while (i + 1 < lines.Length && lines[i + 1].TrimStart().StartsWith("|")) whole += " " + lines[++i].Trim();
            parser.Line(line, whole);
        }

        foreach (WireOperation operation in parser.m_file.Operations) parser.Finish(operation);
        return parser.m_file;
    }

    void Line(int line, string text)
    {
        if (text == "") m_summary = "";
        else if (text[0] == '#') m_summary = $"{m_summary} {text.Substring(1).Trim()}".Trim();
        else if (text[0] == ' ') Field(line, text);
        else Block(line, text);
    }

    void Block(int line, string text)
    {
        m_open.Clear();
        if (OperationLine.Match(text) is { Success: true } operation) Operation(line, operation);
        else if (text.StartsWith("operation "))
            Fault(line, $"found \"{text}\"; "
                + "expected operation NAME, Post or Put, its path, aes, rsa or plain, and its statuses");
        else if (RecordLine.Match(text) is { Success: true } record)
            Open(new WireRecord(record.Groups[1].Value, m_summary));
        else if (m_file.Operations.LastOrDefault() is not { } last)
            Fault(line, $"found \"{text}\"; expected an operation or a record");
        else if (text == "request") m_open.Push((0, last.Request));
        else if (text == "data") Open(last.Data = new WireRecord($"{last.Name}Response200Data", ""));
        else if (text.StartsWith("rejected "))
            last.Refusal = new WireField("rejected_reason", "string", Words(text.Substring(9)), "", line);
        else Fault(line, $"found \"{text}\"; expected operation, request, data, rejected or record");
    }

    void Operation(int line, Match match)
    {
        int[] statuses = match.Groups[5].Value.Split(' ').Select(int.Parse).ToArray();
        if (statuses.Except(Statuses).Any() || !statuses.SequenceEqual(statuses.OrderBy(status => status)))
            Fault(line, $"found the statuses {match.Groups[5].Value}; "
                + $"expected some of {string.Join(" ", Statuses)}, in this order");

        m_file.Operations.Add(new WireOperation(
            match.Groups[1].Value, m_summary, match.Groups[2].Value, match.Groups[3].Value, match.Groups[4].Value,
            statuses, line));
    }

    void Open(WireRecord record)
    {
        m_file.Records.Add(record);
        m_open.Push((0, record));
    }

    void Field(int line, string text)
    {
        Match match = FieldLine.Match(text);
        int indent = match.Groups["indent"].Length;
        while (m_open.Count > 0 && m_open.Peek().Indent >= indent) m_open.Pop();
        if (!match.Success || m_open.Count == 0)
        {
            Fault(line, $"found \"{text.Trim()}\"; expected a key of a record, its type and perhaps a comment after #");
            return;
        }

        WireRecord record = m_open.Peek().Record;
        WireField field =
            Field(line, record, match.Groups["key"].Value, match.Groups["type"].Value, match.Groups["comment"].Value);
        if (record.Fields.Any(other => other.Key == field.Key)) Fault(line, $"{record.Name} has two keys {field.Key}");
        record.Fields.Add(field);
        if (match.Groups["type"].Success) return;

        WireRecord inner = new(field.Type, field.Comment);
        m_file.Records.Add(inner);
        m_open.Push((indent, inner));
    }

    WireField Field(int line, WireRecord record, string key, string type, string comment)
    {
        if (type == "")
            return new WireField(key, record.Name + WireField.ToPascal(key), [], comment, line);
        if (type.Contains('|')) return new WireField(key, "string", Words(type), comment, line);
        if (type.StartsWith("scoped ")) return new WireField(key, Scoped(line, type.Substring(7)), [], comment, line);

        if (!TypeName.IsMatch(type)) Fault(line, $"{key} is \"{type}\"; expected a type, or words parted by |");
        return new WireField(key, type, [], comment, line);
    }

    /// <summary>Marks a record whose data has an owner.</summary>
    string Scoped(int line, string type)
    {
        WireField data = new("data", type, [], "", line);
        WireRecord record = new($"Scoped{data.Element}", "") { IsScoped = true };
        record.Fields.Add(
            new WireField("scope", "string", [], "whose state it is, such as player@ and the player's code", line));
        record.Fields.Add(data);
        m_file.Records.Add(record);
        return record.Name + "[]";
    }

    void Finish(WireOperation operation)
    {
        // An operation without parameters sends a placeholder.
        if (operation.Request.Fields.Count == 0)
            operation.Request.Fields.Add(new WireField("_z0", "int", [], "always 0", 0));

        if (operation.Statuses.Contains(422) == operation.Refusal is null)
            Fault(operation.Line, $"{operation.Name} needs status 422 and rejected words, or neither");
    }

    static string[] Words(string text) => text.Split('|').Select(word => word.Trim()).ToArray();

    void Fault(int line, string text) => m_file.Faults.Add((line, text));
}
