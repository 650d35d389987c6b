namespace kvo.engine.colliders;

/// <summary>
/// An area of the world that takes touches without being drawn, while it is enabled. It moves and scales with its
/// object. In the drawing order it counts as order 0 at its depth.
/// </summary>
public abstract class Collider : Component
{
    /// <summary>Of several areas at one place, a touch hits the one with the smallest depth.</summary>
    internal float Depth => Place.WorldZ;

    protected Vector2 Middle => Place.WorldMatrix.Translation;

    public abstract bool Contains(Vector2 world);
}
