namespace kvo.content.art.maps;

/// <summary>Colours and buildings that the maps of one country share.</summary>
public sealed record Land(string Name, IReadOnlyDictionary<string, string> Values)
{
    public const string White = "#FFFFFF";

    /// <summary>The pictures of the gate where the enemies come from, and of the lamp to which they walk.</summary>
    public string Gate => $"prop.{Values["gate"]}";
    public string Core => $"prop.{Values["core"]}";

    /// <summary>How many stars or snowflakes a sky of 1280 x 720 has.</summary>
    public int Stars => Measures.Whole(Values.GetValueOrDefault("stars", "0"), largest: 1000);

    public bool IsNight => Values.ContainsKey("moon");

    /// <summary>The colour in which the darkness shows things that give no light; white for their own.</summary>
    public string Tint => Values.GetValueOrDefault("tint", White);
}
