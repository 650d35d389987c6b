using kvo.engine.input;

namespace kvo.engine.colliders;

/// <summary>
/// An area of the world that belongs to an object and moves and scales with it. There is no physics: touches and
/// <see cref="Entered"/> only notice it while it is enabled.
/// </summary>
public abstract class Collider : Component, ITouchArea
{
    [Template] Vector2 m_offset;
    readonly List<Collider> m_inside = [];

    /// <summary>The area's middle, seen from the object.</summary>
    public Vector2 Offset
    {
        get => m_offset;
        set => m_offset = value;
    }

    /// <summary>
    /// The depth of the area. Of several overlapping areas, a touch hits the one with the smallest depth.
    /// </summary>
    public float Depth => Place.WorldZ;

    /// <summary>
    /// Raised when another collider has entered. This is tested once in each step, and only meant for effects: rules
    /// measure distances themselves.
    /// </summary>
    public event Action<Collider>? Entered;

    public abstract bool Contains(Vector2 world);

    /// <summary>The collider's number in the order of creation.</summary>
    internal long Order { get; private set; }

    protected Vector2 Middle => StableMath.Transform(m_offset, Place.WorldMatrix);

    /// <summary>From the middle to the edges of the box around it.</summary>
    protected abstract Vector2 HalfExtent { get; }

    protected override void OnCreate() => Order = ColliderSystem.Current.NextOrder();

    protected override void OnEnable()
    {
        ColliderSystem.Current.Add(this);
        PointerSystem.Current.AddArea(this);
    }

    protected override void OnDisable()
    {
        ColliderSystem.Current.Remove(this);
        PointerSystem.Current.RemoveArea(this);
        m_inside.Clear();
    }

    internal void ReportEntries(List<Collider> all)
    {
        if (Entered == null) return;

        for (int i = m_inside.Count - 1; i >= 0; i--)
            if (!m_inside[i].IsEffective || !Overlaps(m_inside[i])) m_inside.RemoveAt(i);
        for (int i = 0; i < all.Count && IsEffective; i++)
        {
            var other = all[i];
            if (other == this || m_inside.Contains(other) || !Overlaps(other)) continue;

            m_inside.Add(other);
            try { Entered?.Invoke(other); }
            catch (Exception error)
            {
                Log.Error(error, $"{GetType().Name} on {Object.Path}, entered by {other.Object.Path}");
            }
        }
    }

    /// <summary>Whether two areas touch; boxes count as the upright boxes around them.</summary>
    bool Overlaps(Collider other)
    {
        var apart = Vector2.Abs(Middle - other.Middle);
        var (half, otherHalf) = (HalfExtent, other.HalfExtent);
        if (this is CircleCollider && other is CircleCollider) return apart.Length() <= half.X + otherHalf.X;
        if (other is CircleCollider) return Vector2.Max(apart - half, Vector2.Zero).Length() <= otherHalf.X;
        if (this is CircleCollider) return Vector2.Max(apart - otherHalf, Vector2.Zero).Length() <= half.X;

        return apart.X <= half.X + otherHalf.X && apart.Y <= half.Y + otherHalf.Y;
    }
}
