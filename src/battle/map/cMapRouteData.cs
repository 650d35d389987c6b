namespace kvo.battle;

/// <summary>A road of the enemies, from where they come to the core.</summary>
/// <param name="OmenPos">Where a sign of them stands before they come.</param>
public sealed record cMapRouteData(int RouteId, Vector2 OmenPos, IReadOnlyList<cMapPointData1> Points);
