namespace kvo.engine.colliders;

public sealed class BoxCollider : Collider
{
    [Template] Vector2 m_size = Vector2.One;

    public Vector2 Size
    {
        get => m_size;
        set => m_size = value;
    }

    public override bool Contains(Vector2 world) =>
        ToBox(world - Middle) is { } inside && Math.Abs(inside.X) <= m_size.X * 0.5f
            && Math.Abs(inside.Y) <= m_size.Y * 0.5f;

    /// <summary>
    /// Converts a distance in the world to the box's own units; null if the box is scaled to nothing.
    /// </summary>
    Vector2? ToBox(Vector2 distance)
    {
        var world = Place.WorldMatrix;
        float area = world.M11 * world.M22 - world.M12 * world.M21;
        if (area == 0f) return null;

        return new Vector2(
            (distance.X * world.M22 - distance.Y * world.M21) / area,
            (distance.Y * world.M11 - distance.X * world.M12) / area);
    }
}
