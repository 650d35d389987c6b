namespace kvo.engine.drawing;

/// <summary>
/// Base of everything that is drawn. There is one drawing order for canvases, sprites, text, skeletons, particles and
/// lines: sorting layer, then order, then depth (smaller is nearer), then place in the tree.
/// <para>A derived class adds its quads in world units in <see cref="Draw"/>, and changes nothing there. Parts of a
/// canvas override <see cref="FollowsCanvas"/>.</para>
/// </summary>
public abstract class DrawComponent : Component
{
    [Template] int m_order;
    [Template] int m_layer;
    [Template] Material? m_material = null;
    [Template] MaskUse m_maskUse;

    /// <summary>
    /// The component's place in the drawing order: higher ones are in front. For a part of a canvas, it is added to the
    /// order of the canvas.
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

    /// <summary>A look that replaces the component's own, or none.</summary>
    public Material? Material
    {
        get => m_material;
        set => m_material = value;
    }

    public MaskUse MaskUse
    {
        get => m_maskUse;
        set => m_maskUse = value;
    }

    /// <summary>
    /// Whether it is a part of a canvas and has its order and depth. False for objects in the world, even if they are
    /// below a canvas.
    /// </summary>
    public virtual bool FollowsCanvas => false;

    public abstract void Draw(DrawList list);

    // Where the component's quads lay in the list when it was drawn last.
    internal int DrawnFrame { get; set; }
    internal int DrawnFirst { get; set; }
    internal int DrawnCount { get; set; }

    /// <summary>The place of the component's outermost group, or its own, in the drawing order.</summary>
    internal ulong OuterKey { get; set; }
}
