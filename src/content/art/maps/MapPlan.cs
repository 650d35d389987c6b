using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>
/// A map from "maps.txt". All places are in pixels from the upper left corner of the ground picture.
/// </summary>
public sealed record MapPlan(ContentPlace Place, string Name, Land Land, int Width, int Height)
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

    /// <param name="isReversed">Whether the enemies come from the other side. Gate and lamp change places then.</param>
    public Vector2 CoreOf(bool isReversed) => isReversed ? Gates[0] : Core;

    /// <summary>The things with the places where they stand.</summary>
    public IEnumerable<(Standing Thing, Vector2 Foot)> ThingsOf(bool isReversed) =>
        Things.Select(thing => (thing,
            !isReversed ? thing.Foot
            : thing.Picture == Land.Gate ? Core
            : thing.Picture == Land.Core ? CoreOf(isReversed)
            : thing.Foot));
}
