using kvo.content.art.colours;

namespace kvo.content.art;

/// <summary>What one unit looks like: colours and forms.</summary>
public sealed class Recipe(string name, int line,
    IReadOnlyDictionary<string, string> written, IReadOnlyDictionary<string, string> colors)
{
    public string Name => name;
    public int Line => line;
    public ColorSet Colors { get; } = new(colors);

    /// <summary>The colour name of the attribute.</summary>
    public string Mark => colors["mark"];

    /// <summary>The form in a field such as "hairForm"; null for none.</summary>
    public string? this[string field] => written.GetValueOrDefault(field);

    public bool Has(string field) => written.ContainsKey(field);

    public float Number(string field, float otherwise) =>
        written.TryGetValue(field, out var text) ? float.Parse(text) : otherwise;
}
