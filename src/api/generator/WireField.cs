using Microsoft.CodeAnalysis.CSharp;

namespace kvo.api.generator;

/// <summary>One key of a record: how it is called, what it holds, and how C# declares, writes and reads it.</summary>
sealed class WireField(string key, string type, string[] words, string comment, int line)
{
    public readonly string Key = key;

    /// <summary>
    /// The type as in the description: int, long, bool, string, int[], string[], the name of a record, or that of a
    /// list of records.
    /// </summary>
    public readonly string Type = type;

    /// <summary>The allowed texts; empty if any text is allowed.</summary>
    public readonly string[] Words = words;

    public readonly string Comment = comment;
    public readonly int Line = line;

    /// <summary>The key's name in C#, which has reserved some of the words.</summary>
    public string Name => SyntaxFacts.GetKeywordKind(Key) == SyntaxKind.None ? Key : "@" + Key;

    public string Declared => Type is "int" or "long" or "bool" ? Type : Type + "?";

    public bool IsRecord => Type is not ("int" or "long" or "bool" or "string" or "int[]" or "string[]");

    public bool IsList => Type.EndsWith("[]");

    public string Element => IsList ? Type.Substring(0, Type.Length - 2) : Type;

    public string Pascal => ToPascal(Key);

    /// <summary>Turns a key into a C# name with capitals: use_deck becomes UseDeck.</summary>
    public static string ToPascal(string key) =>
        string.Concat(key.Split('_')
            .Where(part => part != "")
            .Select(part => char.ToUpperInvariant(part[0]) + part.Substring(1)));

    public string Write(string prefix) => Type switch
    {
        "int" or "long" => $"writer.Number({prefix}, value.{Name});",
        "bool" => $"writer.Flag({prefix}, value.{Name});",
        "string" => $"writer.Text({prefix}, value.{Name});",
        "int[]" => $"writer.Numbers({prefix}, value.{Name});",
        "string[]" => $"writer.Texts({prefix}, value.{Name});",
        _ => $"writer.Record({prefix}, value.{Name}, resolver);",
    };

    public string Read => Type switch
    {
        "int" => "reader.Int()",
        "long" => "reader.Long()",
        "bool" => "reader.Flag()",
        "string" => "reader.Text()",
        "int[]" => "reader.Ints()",
        "string[]" => "reader.Texts()",
        _ => $"reader.Record<{Type}>(resolver)",
    };
}
