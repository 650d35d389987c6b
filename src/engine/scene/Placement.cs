namespace kvo.engine.scene;

/// <summary>
/// The place of a scene object. An object moves, turns and grows with those above it. Depth (z) is only added up, and
/// only decides what is in front; angles about x and y make the picture narrower or mirror it. With a
/// <see cref="HasRect">rectangle</see> it is a UI node, placed by anchors in its parent's rectangle. Rules read places,
/// so everything is calculated the same way on every machine.
/// </summary>
public sealed class Placement
{
    Vector3 m_position;
    Vector3 m_angles;
    Vector3 m_scale = Vector3.One;

    Vector2 m_anchorMin = new(0.5f);
    Vector2 m_anchorMax = new(0.5f);
    Vector2 m_pivot = new(0.5f);
    Vector2 m_anchoredPosition;
    Vector2 m_sizeDelta;
    bool m_hasRect;

    // The marked values are calculated when they are needed. If a node is marked, all nodes below it are too.
    bool m_isDirty = true;
    Matrix3x2 m_world;
    Vector2 m_size;
    float m_worldZ;

    internal Placement(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }
    public Placement? Parent => Object.Parent?.Place;

    public Vector3 LocalPosition
    {
        get => m_hasRect ? new Vector3(AnchorPoint() + m_anchoredPosition, m_position.Z) : m_position;
        set
        {
            m_position = value;
            if (m_hasRect) m_anchoredPosition = new Vector2(value.X, value.Y) - AnchorPoint();
            MarkChanged();
        }
    }

    /// <summary>The angles under the parent in degrees, counter-clockwise about z.</summary>
    public Vector3 LocalAngles
    {
        get => m_angles;
        set
        {
            m_angles = value;
            MarkChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => m_scale;
        set
        {
            m_scale = value;
            MarkChanged();
        }
    }

    /// <summary>The place in the world. For a UI node, this is where it appears under the main camera.</summary>
    public Vector3 Position
    {
        get
        {
            Update();
            return new Vector3(m_world.Translation, m_worldZ);
        }
        set
        {
            if (Parent is not { } parent)
            {
                LocalPosition = value;
                return;
            }
            parent.Update();
            var flat = new Vector2(value.X, value.Y);
            var local = Matrix3x2.Invert(parent.m_world, out var inverse)
                ? StableMath.Transform(flat, inverse)
                : flat - parent.m_world.Translation;
            LocalPosition = new Vector3(local, value.Z - parent.m_worldZ);
        }
    }

    public Matrix3x2 WorldMatrix
    {
        get
        {
            Update();
            return m_world;
        }
    }

    public float WorldZ
    {
        get
        {
            Update();
            return m_worldZ;
        }
    }

    public bool HasRect
    {
        get => m_hasRect;
        set
        {
            if (m_hasRect == value) return;

            var position = LocalPosition;
            m_hasRect = value;
            LocalPosition = position;
        }
    }

    public Vector2 AnchorMin
    {
        get => m_anchorMin;
        set
        {
            m_anchorMin = value;
            MarkChanged();
        }
    }

    public Vector2 AnchorMax
    {
        get => m_anchorMax;
        set
        {
            m_anchorMax = value;
            MarkChanged();
        }
    }

    /// <summary>The point of the rectangle that lies at the node's place. 0, 0 is the lower left corner.</summary>
    public Vector2 Pivot
    {
        get => m_pivot;
        set
        {
            m_pivot = value;
            MarkChanged();
        }
    }

    /// <summary>The way from the anchors' point to the pivot, y up.</summary>
    public Vector2 AnchoredPosition
    {
        get => m_anchoredPosition;
        set
        {
            if (m_anchoredPosition == value) return;

            m_anchoredPosition = value;
            MarkChanged();
        }
    }

    /// <summary>
    /// The size without the distance between the anchors. If both anchors are the same point, it is the whole size.
    /// </summary>
    public Vector2 SizeDelta
    {
        get => m_sizeDelta;
        set
        {
            if (m_sizeDelta == value) return;

            m_sizeDelta = value;
            MarkChanged();
        }
    }

    public Vector2 Size
    {
        get
        {
            Update();
            return m_size;
        }
        set => SizeDelta = value - ParentSize() * (m_anchorMax - m_anchorMin);
    }

    /// <summary>The node's own rectangle about the pivot.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-m_pivot.X * size.X, -m_pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>Gives the corners in the world: bottom left, top left, top right, bottom right.</summary>
    public void GetWorldCorners(Span<Vector2> corners)
    {
        var rect = Rect;
        corners[0] = ToWorld(rect.Min);
        corners[1] = ToWorld(new Vector2(rect.X, rect.Top));
        corners[2] = ToWorld(rect.Max);
        corners[3] = ToWorld(new Vector2(rect.Right, rect.Y));
    }

    public Vector2 ToWorld(Vector2 local) => StableMath.Transform(local, WorldMatrix);

    public Vector2 ToLocal(Vector2 world) =>
        Matrix3x2.Invert(WorldMatrix, out var inverse)
            ? StableMath.Transform(world, inverse) : world - m_world.Translation;

    /// <summary>Fills the parent's rectangle with the given margin on each side.</summary>
    public void Stretch(float margin = 0f)
    {
        m_hasRect = true;
        m_anchorMin = Vector2.Zero;
        m_anchorMax = Vector2.One;
        m_anchoredPosition = Vector2.Zero;
        m_sizeDelta = new Vector2(-2f * margin);
        MarkChanged();
    }

    public void CopyFrom(Placement other)
    {
        m_position = other.m_position;
        m_angles = other.m_angles;
        m_scale = other.m_scale;
        m_anchorMin = other.m_anchorMin;
        m_anchorMax = other.m_anchorMax;
        m_pivot = other.m_pivot;
        m_anchoredPosition = other.m_anchoredPosition;
        m_sizeDelta = other.m_sizeDelta;
        m_hasRect = other.m_hasRect;
        MarkChanged();
    }

    /// <summary>
    /// Moves, turns and scales the node so that it has this place in the world. Below a parent that is scaled to
    /// nothing, only the position can be kept.
    /// </summary>
    internal void StandAt(in Matrix3x2 world, float depth)
    {
        Position = new Vector3(world.Translation, depth);
        if (!Matrix3x2.Invert(Parent?.WorldMatrix ?? Matrix3x2.Identity, out var inverse)) return;

        var local = world * inverse;
        float height = MathF.Sqrt(local.M21 * local.M21 + local.M22 * local.M22);
        if (height == 0f) return;

        float width = (local.M11 * local.M22 - local.M12 * local.M21) / height;
        m_angles = new Vector3(0f, 0f, StableMath.Atan2(-local.M21, local.M22) * (180f / MathF.PI));
        m_scale = new Vector3(width, height, m_scale.Z);
        MarkChanged();
    }

    internal void MarkChanged()
    {
        if (m_isDirty) return;

        m_isDirty = true;
        foreach (var child in Object.ChildList) child.Place.MarkChanged();
    }

    // Hot: every node that moved and is looked at.
    void Update()
    {
        if (!m_isDirty) return;

        var parent = Parent;
        parent?.Update();
        m_size = m_hasRect ? ParentSize() * (m_anchorMax - m_anchorMin) + m_sizeDelta : Vector2.Zero;
        var position = LocalPosition;
        var local = LocalMatrix(position);
        m_world = parent == null ? local : local * parent.m_world;
        m_worldZ = position.Z + (parent?.m_worldZ ?? 0f);
        m_isDirty = false;
    }

    Matrix3x2 LocalMatrix(Vector3 position)
    {
        float x = m_scale.X;
        float y = m_scale.Y;
        if (m_angles.Y != 0f) x *= StableMath.Cos(m_angles.Y * (MathF.PI / 180f));
        if (m_angles.X != 0f) y *= StableMath.Cos(m_angles.X * (MathF.PI / 180f));
        if (m_angles.Z == 0f) return new Matrix3x2(x, 0f, 0f, y, position.X, position.Y);

        float turn = m_angles.Z * (MathF.PI / 180f);
        float sin = StableMath.Sin(turn), cos = StableMath.Cos(turn);
        return new Matrix3x2(x * cos, x * sin, -y * sin, y * cos, position.X, position.Y);
    }

    Vector2 ParentSize() => Parent is { m_hasRect: true } parent ? parent.Size : Vector2.Zero;

    /// <summary>The anchors' point that the pivot refers to, seen from the parent's pivot.</summary>
    Vector2 AnchorPoint()
    {
        if (Parent is not { m_hasRect: true } parent) return Vector2.Zero;

        var anchor = m_anchorMin + (m_anchorMax - m_anchorMin) * m_pivot;
        return (anchor - parent.m_pivot) * parent.Size;
    }
}
