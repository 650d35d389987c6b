namespace kvo.battle;

/// <summary>A drawn way from one circle to another.</summary>
/// <param name="Positions">Between the two circles, in the direction of the movement.</param>
public sealed record SummonPointRouteData(int Target, int RouteId, Vector2[] Positions)
{
    /// <summary>Whether the way is hidden. Units go straight to the other circle then.</summary>
    public bool IsHide { get; set; }
}
