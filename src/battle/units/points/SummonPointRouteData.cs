namespace kvo.battle;

/// <summary>A drawn way from one circle to another.</summary>
/// <param name="Positions">Between the two, in the direction of travel.</param>
public sealed record SummonPointRouteData(int Target, int RouteId, Vector2[] Positions)
{
    /// <summary>Nobody finds it; who goes to the other circle goes straight.</summary>
    public bool IsHide { get; set; }
}
