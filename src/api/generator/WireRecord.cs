namespace kvo.api.generator;

/// <summary>A record by its name, with its keys in the order in which they are written.</summary>
sealed class WireRecord(string name, string summary)
{
    public readonly string Name = name;
    public readonly string Summary = summary;
    public readonly List<WireField> Fields = [];

    /// <summary>Whether the record names the owner of its data.</summary>
    public bool IsScoped;

    public string Parameters => string.Join(", ", Fields.Select(one => $"{one.Declared} {one.Name}"));

    public string Arguments => string.Join(", ", Fields.Select(one => one.Name));
}
