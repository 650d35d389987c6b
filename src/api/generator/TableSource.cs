using System.Text;

namespace kvo.api.generator;

/// <summary>Writes the tables over all descriptions: the formatters, and the request for each path.</summary>
static class TableSource
{
    public static string Of(IReadOnlyList<WireFile> files)
    {
        WireOperation[] operations = files.SelectMany(file => file.Operations)
            .OrderBy(operation => operation.Name, StringComparer.OrdinalIgnoreCase).ToArray();
        string paths = string.Concat(operations.Select(operation =>
            $"        [\"{operation.Path}\"] = typeof(Kvo{operation.Name}Request),\n"));
        string names = string.Join(" \" +\n        \"", new FormatterEntries(files, operations).Names);

        return $$"""
            namespace kvo.api
            {
                public static partial class Operations
                {
                    static Dictionary<string, Type> All() => new()
                    {
            {{paths}}        };
                }
            }

            namespace kvo.api.json
            {
                public static partial class GeneratedResolver_KVOPRODUCTGetFormatterHelper
                {
                    const string Names =
                        "{{names}}";
                }
            }
            """;
    }
}
