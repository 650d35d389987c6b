namespace kvo.api.json;

/// <summary>
/// Makes formatters by the name of their record. The table holds names instead of classes, because loading a thousand
/// classes would hold up the first request.
/// </summary>
public static partial class GeneratedResolver_KVOPRODUCTGetFormatterHelper
{
    static readonly Dictionary<string, int> lookup = Number(Names.Split(' '));

    /// <summary>Makes a new formatter, or none for a class that the table doesn't list.</summary>
    public static object? GetFormatter(Type type)
    {
        if (type.Assembly != typeof(Reply).Assembly || !lookup.ContainsKey(type.Name)) return null;

        Type formatter = type.IsArray
            ? typeof(ArrayFormatter<>).MakeGenericType(type.GetElementType()!)
            : type.Assembly.GetType($"{type.FullName}Formatter", throwOnError: true)!;
        return Activator.CreateInstance(formatter);
    }

    static Dictionary<string, int> Number(string[] names)
    {
        Dictionary<string, int> numbers = new(names.Length);
        foreach (string name in names) numbers.Add(name, numbers.Count);
        return numbers;
    }
}
