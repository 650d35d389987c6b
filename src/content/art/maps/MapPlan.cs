using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>
/// A map from "maps.txt". All places are in pixels from the upper left corner of the ground picture.
/// </summary>
public sealed record MapPlan(string Name, Land Land, int Width, int Height)
{
    public required IReadOnlyList<Vector2> Gates { get; init; }
    public required Vector2 Core { get; init; }

    /// <summary>The edges of the isles: lines that curve smoothly through their points.</summary>
    public required IReadOnlyList<IReadOnlyList<Vector2>> Isles { get; init; }
    public required IReadOnlyList<IReadOnlyList<Vector2>> Lakes { get; init; }
    public required IReadOnlyList<IReadOnlyList<Vector2>> Roads { get; init; }
    public required IReadOnlyList<IReadOnlyList<Vector2>> HighGrounds { get; init; }

    /// <summary>The bridges, each from one end to the other.</summary>
    public required IReadOnlyList<IReadOnlyList<Vector2>> Bridges { get; init; }

    /// <summary>The circles: for fighters on the road, for shooters on high ground, and for everybody.</summary>
    public required IReadOnlyList<Vector2> Near { get; init; }
    public required IReadOnlyList<Vector2> Far { get; init; }
    public required IReadOnlyList<Vector2> All { get; init; }

    /// <summary>The high grounds, things, gates and the lamp, in the order of the file.</summary>
    public required IReadOnlyList<Standing> Things { get; init; }

    public string Ground => $"map.{Name}";
}
