namespace kvo.engine.drawing;

/// <summary>
/// Whatever shows something. There is one drawing order for canvases, sprites, text, skeletons, particles and lines:
/// sorting layer, then order, then depth (smaller is nearer), then place in the tree.
/// An heir adds its quads in world units in <see cref="Draw"/> and changes nothing there.
/// </summary>
public abstract class DrawComponent : Component
{
    [Template] int m_order;
    [Template] int m_layer;

    /// <summary>Later is in front. On a UI node it adds to its canvas's order.</summary>
    public int Order
    {
        get => m_order;
        set
        {
            m_order = value;
            NoteOrderChange();
        }
    }

    /// <summary>Sorting layer: see <see cref="SortingLayer"/>.</summary>
    public int Layer
    {
        get => m_layer;
        set
        {
            m_layer = value;
            NoteOrderChange();
        }
    }

    public abstract void Draw(DrawList list);

    protected void NoteOrderChange() => GameHost.Current?.Drawing.NoteOrderChange();

    protected override void OnEnable() => GameHost.Current?.Drawing.Add(this);
    protected override void OnDisable() => GameHost.Current?.Drawing.Remove(this);
}

public static class SortingLayer
{
    public const int Default = 0;

    /// <summary>In front of everything.</summary>
    public const int ScreenCover = 100;
}
