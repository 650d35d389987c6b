/*
 * Appends the C# of record classes and their formatters as text. AddRecord joins the pieces: the
 * class with its fields and constructors, the scope interface where the record has one, then the
 * formatter. OperationSource uses several of the pieces by themselves for requests. Fields,
 * assignments and written keys follow the order of record.Fields; only the cases for reading are
 * sorted differently.
 */
using System.Text;

namespace kvo.api.generator;

/// <summary>Writes the C# of records and of their formatters.</summary>
static class RecordSource
{
    /// <param name="code">Takes the source.</param>
    /// <param name="record">What to write.</param>
    /// <param name="canBeEmpty">Gives it a constructor without arguments as well.</param>
    public static void AddRecord(StringBuilder code, WireRecord record, bool canBeEmpty)
    {
        AddSummary(code, "", record.Summary);
        code.Append($"public partial class {record.Name}\n{{\n");
        AddFields(code, record);
        if (canBeEmpty) code.Append($"\n    public {record.Name}() {{ }}\n");
        code.Append($"\n    public {record.Name}({record.Parameters})\n    {{\n");
        AddAssignments(code, record);
        code.Append("    }\n}\n\n");
        if (record.IsScoped) AddScope(code, record);
        AddFormatter(code, record);
    }

    public static void AddFields(StringBuilder code, WireRecord record)
    {
        foreach (WireField field in record.Fields)
        {
            AddSummary(code, "    ", field.Comment);
            code.Append($"    public {field.Declared} {field.Name};\n");
            if (field.Words.Length > 0) AddWords(code, field);
        }
    }

    public static void AddAssignments(StringBuilder code, WireRecord record)
    {
        foreach (WireField field in record.Fields) code.Append($"        this.{field.Name} = {field.Name};\n");
    }

    public static void AddSummary(StringBuilder code, string indent, string summary)
    {
        // The code below reads text[0], which an empty summary doesn't have.
        if (summary == "") return;

        // The ampersand goes first, or it would escape the ampersands that the other two
        // replacements bring in.
        string text = summary.Replace("&", "&amp;").Replace("<", "&lt;").Replace(">", "&gt;");
        code.Append($"{indent}/// <summary>{char.ToUpperInvariant(text[0])}{text.Substring(1)}</summary>\n");
    }

    public static void AddFormatter(StringBuilder code, WireRecord record)
    {
        code.Append($"public sealed class {record.Name}Formatter : IRecordFormatter<{record.Name}>\n{{\n");
        code.Append($"    public {SerializeHead(record.Name)}\n");
        AddWriting(code, record);
        code.Append('\n');
        AddReading(code, record);
        code.Append("}\n\n");
    }

    /// <summary>
    /// Has neither access modifier nor body, so the caller can put public or public override before
    /// it and a block or an arrow after it.
    /// </summary>
    public static string SerializeHead(string name) =>
        $"void Serialize(ref JsonWriter writer, {name}? value, GeneratedResolver_KVOPRODUCT resolver)";

    public static void AddWriting(StringBuilder code, WireRecord record)
    {
        code.Append("    {\n"
            + "        if (value is null)\n"
            + "        {\n"
            + "            writer.Raw(\"null\"u8);\n"
            + "            return;\n"
            + "        }\n\n");
        // The opening brace is written together with the first key and a comma with each later
        // one: the keys id and name give {"id": and then ,"name":.
        char before = '{';
        foreach (WireField field in record.Fields)
        {
            // This is the source text of a UTF-8 literal, hence the second level of escapes: key
            // id gives "{\"id\":"u8.
            string prefix = $"\"{before}\\\"{field.Key}\\\":\"u8";
            code.Append($"        {field.Write(prefix)}\n");
            before = ',';
        }

        code.Append("        writer.Raw(\"}\"u8);\n    }\n");
    }

    public static void AddReading(StringBuilder code, WireRecord record)
    {
        code.Append(
            $"    public {record.Name}? Deserialize(ref JsonReader reader, GeneratedResolver_KVOPRODUCT resolver)\n"
                + "    {\n");
        code.Append("        if (!reader.BeginObject()) return null;\n\n");
        // A key that the JSON lacks leaves its local at the default. A repeated key assigns it
        // again, so the last value counts.
        foreach (WireField field in record.Fields) code.Append($"        {field.Declared} {field.Name} = default;\n");
        code.Append("        while (reader.NextKey(out ReadOnlySpan<byte> keyBytes))\n"
            + "        {\n"
            + "            switch (keyBytes.Length)\n"
            + "            {\n");
        // The length is compared before the bytes, and the when clause lets several keys share a
        // length. Key id gives case 2 when keyBytes.SequenceEqual("id"u8).
        foreach (WireField field in record.Fields.OrderBy(field => field.Key.Length))
            code.Append($"                case {field.Key.Length} when keyBytes.SequenceEqual(\"{field.Key}\"u8): "
                + $"{field.Name} = {field.Read}; break;\n");

        // The value of an unknown key has to be consumed too, or NextKey would meet that value
        // instead of a key.
        code.Append("                default: reader.Skip(); break;\n            }\n        }\n\n");
        code.Append($"        return new {record.Name}({record.Arguments});\n    }}\n");
    }

    static void AddScope(StringBuilder code, WireRecord record)
    {
        // The last field is taken for the data, while the text below refers to fields named scope
        // and data, so a scoped record needs both and data at the end.
        WireField data = record.Fields.Last();
        string scoped = $"IScoped<{data.Type}>";
        code.Append($$"""
            public partial class {{record.Name}} : {{scoped}}
            {
                string? {{scoped}}.Scope => scope;
                {{data.Declared}} {{scoped}}.Data => data;
            }


            """);
    }

    static void AddWords(StringBuilder code, WireField field)
    {
        // Table and enum are both made from this array, so a word's index in the table is its enum
        // value. Index 0 belongs to "unknown".
        string[] words = ["unknown", .. field.Words];
        string table = $"Enum{field.Pascal}Data";
        code.Append(
            $"\n    public static readonly ImmutableArray<string> {table} = [\"{string.Join("\", \"", words)}\"];\n\n");
        // A C# name can't contain a dot: the word a.b becomes the member a_b, while the table
        // keeps a.b for the comparison.
        string members = string.Join(", ", words.Select(word => word.Replace('.', '_')));
        code.Append($"    public enum Enum{field.Pascal} {{ {members} }}\n\n");
        code.Append("    /// <summary>The number of the word, 0 for one that the table doesn't hold.</summary>\n");
        // IndexOf gives -1 for a word that isn't listed, and Max makes it 0. With the words a and
        // b, b is found at 2.
        code.Append($"    public Enum{field.Pascal} {field.Pascal}Is() => "
            + $"(Enum{field.Pascal})Math.Max(0, {table}.IndexOf({field.Name}!));\n\n");
    }
}
