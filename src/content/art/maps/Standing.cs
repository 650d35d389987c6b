using System.Numerics;

namespace kvo.content.art.maps;

/// <summary>A thing on a map. It is sorted among the figures by its foot.</summary>
/// <param name="IsFlat">Whether the thing lies below everything else, as grass does.</param>
/// <param name="IsLamp">Whether it gives light at night.</param>
public sealed record Standing(string Picture, Vector2 Foot, bool IsFlat, bool IsLamp = false);
