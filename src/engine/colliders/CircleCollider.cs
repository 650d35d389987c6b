/*
 * Tells whether a world point lies in a circle around the object's position, with a radius that
 * follows the object's scale.
 */
namespace kvo.engine.colliders;

/// <summary>A round area. It stays round: where an object is stretched, the larger scale counts.</summary>
public sealed class CircleCollider : Collider
{
    [Template] float m_radius = 0.5f;

    public float Radius
    {
        get => m_radius;
        set => m_radius = value;
    }

    float WorldRadius
    {
        get
        {
            var world = Place.WorldMatrix;
            // Squared lengths of the matrix rows, so rotation doesn't change them; scales of 2 and
            // 3 turn a radius of 0.5 into 1.5.
            float x = world.M11 * world.M11 + world.M12 * world.M12;
            float y = world.M21 * world.M21 + world.M22 * world.M22;
            return m_radius * MathF.Sqrt(Math.Max(x, y));
        }
    }

    public override bool Contains(Vector2 world)
    {
        var middle = Middle;
        float x = world.X - middle.X, y = world.Y - middle.Y, radius = WorldRadius;
        return x * x + y * y <= radius * radius;
    }
}
