namespace kvo.engine.ui;

/// <summary>
/// Shows UI nodes in front of the main camera. It has room for at least 1280 x 720 units; on a screen of another shape,
/// one side has more. A canvas inside another one follows its drawing order, until it gets its own.
/// </summary>
public sealed class Canvas : Component, IDrawRoot
{
    public const float Width = 1280f;
    public const float Height = 720f;

    [Template] int m_order;
    [Template] int m_layer;
    [Template] bool m_ownOrder;
    [Template] float m_distance = 200f;
    readonly UiScope m_scope;
    Stance? m_stance;

    public Canvas() => m_scope = new UiScope(this, withOwnObject: false);

    /// <summary>
    /// The canvas's place in the drawing order. It may be set at any time; inside another canvas it counts with <see
    /// cref="HasOwnOrder"/>.
    /// </summary>
    public int Order
    {
        get => m_order;
        set => m_order = value;
    }

    /// <summary>The sorting layer; see <see cref="SortingLayer"/>.</summary>
    public int Layer
    {
        get => m_layer;
        set => m_layer = value;
    }

    /// <summary>Whether a canvas inside another one has its own place in the drawing order.</summary>
    public bool HasOwnOrder
    {
        get => m_ownOrder;
        set => m_ownOrder = value;
    }

    /// <summary>The depth before the camera; it only sorts.</summary>
    public float Distance
    {
        get => m_distance;
        set
        {
            m_distance = value;
            Follow();
        }
    }

    /// <summary>The canvas around this one, or none.</summary>
    public Canvas? Outer => m_scope.Canvas;

    int IDrawRoot.DrawLayer => Leading.m_layer;
    int IDrawRoot.DrawOrder => Leading.m_order;
    float IDrawRoot.DrawDepth => Leading.Place.WorldZ;

    /// <summary>The canvas whose place in the drawing order counts here.</summary>
    Canvas Leading => !m_ownOrder && Outer is { } outer ? outer.Leading : this;

    /// <summary>
    /// Places the canvas in front of the camera's present place. The host does this before input and before drawing.
    /// </summary>
    internal void Follow()
    {
        // Screens are prepared below a hidden object and find their canvas later.
        if (!Object.IsEffective) return;

        if (Outer != null)
        {
            // The canvas was alone before and has only now found the outer one.
            if (m_stance != null) Place.LocalScale = Vector3.One;
            m_stance = null;
            return;
        }
        var camera = Camera.Main;
        var size = Screen.Size / Screen.Scale;
        var stance = new Stance(
            size, camera?.Place.Position ?? Vector3.Zero, m_distance, (camera?.Size ?? 3.6f) * 2f / size.Y,
            Place.Parent?.WorldMatrix ?? Matrix3x2.Identity);
        if (m_stance == stance) return;

        m_stance = stance;
        Stand(stance);
    }

    protected override void OnCreate() => Follow();
    protected override void OnEnable() => Follow();

    void Stand(in Stance stance)
    {
        var place = Place;
        place.HasRect = true;
        place.AnchorMin = place.AnchorMax = place.Pivot = new Vector2(0.5f);
        place.SizeDelta = stance.Size;
        place.LocalScale = new Vector3(
            stance.Scale / Length(stance.Above.M11, stance.Above.M12),
            stance.Scale / Length(stance.Above.M21, stance.Above.M22), 1f);
        place.Position = stance.Eye + new Vector3(0f, 0f, stance.Distance);
    }

    static float Length(float x, float y) => x == 0f && y == 0f ? 1f : MathF.Sqrt(x * x + y * y);

    /// <summary>Everything that the canvas's own placement follows from.</summary>
    readonly record struct Stance(Vector2 Size, Vector3 Eye, float Distance, float Scale, Matrix3x2 Above);
}
