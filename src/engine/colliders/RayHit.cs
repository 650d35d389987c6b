namespace kvo.engine.colliders;

/// <summary>Where a ray comes into a collider; at distance 0 if it starts inside.</summary>
public readonly record struct RayHit(Collider Collider, float Distance)
{
    public SceneObject Object => Collider.Object;
}
