namespace kvo.engine.ui;

/// <summary>
/// Stands before the main camera and carries UI nodes. 1280 x 720 units always fit; on a screen of another shape the
/// longer side has more. Inside another canvas it follows the outer order until it gets its own.
/// </summary>
public sealed class Canvas : Component, IDrawRoot
{
    public const float Width = 1280f;
    public const float Height = 720f;

    [Template] int m_order;
    [Template] int m_layer;
    [Template] bool m_ownOrder;
    [Template] float m_distance = 200f;

    /// <summary>Place in the drawing order. It may be set at any time; inside another canvas it counts with <see cref="HasOwnOrder"/>.</summary>
    public int Order
    {
        get => m_order;
        set => m_order = value;
    }

    /// <summary>Sorting layer: see <see cref="SortingLayer"/>.</summary>
    public int Layer
    {
        get => m_layer;
        set => m_layer = value;
    }

    /// <summary>For a canvas inside another one: it has its own place in the drawing order.</summary>
    public bool HasOwnOrder
    {
        get => m_ownOrder;
        set => m_ownOrder = value;
    }

    /// <summary>Depth before the camera; it only sorts.</summary>
    public float Distance
    {
        get => m_distance;
        set => m_distance = value;
    }

    /// <summary>The canvas around this one, or none.</summary>
    public Canvas? Outer => Object.Parent?.GetAbove<Canvas>();

    int IDrawRoot.DrawLayer => Leading.m_layer;
    int IDrawRoot.DrawOrder => Leading.m_order;
    float IDrawRoot.DrawDepth => Leading.Place.WorldZ;

    /// <summary>The one whose place in the drawing order counts here.</summary>
    Canvas Leading => !m_ownOrder && Outer is { } outer ? outer.Leading : this;
}
