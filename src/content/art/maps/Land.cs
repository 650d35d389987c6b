namespace kvo.content.art.maps;

/// <summary>Colours and buildings that the maps of one country share.</summary>
public sealed record Land(string Name, IReadOnlyDictionary<string, string> Values)
{
    /// <summary>The pictures of the gate where the enemies come from, and of the lamp to which they walk.</summary>
    public string Gate => $"prop.{Values["gate"]}";
    public string Core => $"prop.{Values["core"]}";
}
