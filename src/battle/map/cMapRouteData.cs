namespace kvo.battle;

/// <summary>A road of the enemies, from the place where they appear to the lamp.</summary>
/// <param name="OmenPos">The place of the warning before they appear.</param>
public sealed record cMapRouteData(int RouteId, Vector2 OmenPos, IReadOnlyList<cMapPointData1> Points);
