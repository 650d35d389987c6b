namespace kvo.engine.ui;

/// <summary>
/// Places the active children in sibling order, by their size and scale. It works after the late hooks of a frame in
/// which something changed, or at once with <see cref="LayoutNow"/>. To write one: override <see cref="Arrange"/>.
/// </summary>
public abstract class LayoutGroup : Component, ILaidOut, IContentSized
{
    [Template] Padding m_padding = new();
    [Template] Align m_align;
    readonly List<Placement> m_children = [];
    long m_known;

    public Padding Padding => m_padding;

    /// <summary>Where the children stand when there is more space than they need.</summary>
    public Align Align
    {
        get => m_align;
        set => m_align = value;
    }

    /// <summary>The size that the children take, with padding.</summary>
    public Vector2 ContentSize
    {
        get
        {
            ListChildren();
            return Measure(m_children) + new Vector2(m_padding.Horizontal, m_padding.Vertical);
        }
    }

    Vector2 IContentSized.SizeFor(bool hasFreeWidth) => ContentSize;

    /// <summary>Lays out this object and everything below it.</summary>
    public void LayoutNow() => GameHost.Running.Layout.RunBelow(Object);

    bool ILaidOut.Refresh()
    {
        ListChildren();
        long now = Fingerprint();
        if (now == m_known) return false;

        var free = Place.Size - Measure(m_children) - new Vector2(m_padding.Horizontal, m_padding.Vertical);
        var start = new Vector2(m_padding.left, m_padding.top) + free * m_align.Share();
        Arrange(m_children, start);
        // Placing the children may have changed the size of a stretched one.
        m_known = Fingerprint();
        return true;
    }

    /// <summary>The size that the children take together.</summary>
    protected abstract Vector2 Measure(List<Placement> children);

    /// <summary>
    /// Places the children from <paramref name="start"/> on, counted from the upper left corner to the right and down.
    /// </summary>
    protected abstract void Arrange(List<Placement> children, Vector2 start);

    /// <summary>Adds everything else on which the places depend.</summary>
    protected abstract void AddSettings(ref HashCode hash);

    /// <summary>The space that a child takes, as it is scaled now.</summary>
    protected static Vector2 SpaceOf(Placement child)
    {
        var scale = child.LocalScale;
        return child.Size * new Vector2(Math.Abs(scale.X), Math.Abs(scale.Y));
    }

    /// <summary>Puts the upper left corner of a child's space at a place, along one axis.</summary>
    protected static void PutX(Placement child, float x)
    {
        float width = child.Size.X;
        child.AnchorMin = child.AnchorMin with { X = 0f };
        child.AnchorMax = child.AnchorMax with { X = 0f };
        child.SizeDelta = child.SizeDelta with { X = width };
        float scale = child.LocalScale.X;
        float before = scale < 0f ? 1f - child.Pivot.X : child.Pivot.X;
        child.AnchoredPosition = child.AnchoredPosition with { X = x + before * width * Math.Abs(scale) };
    }

    protected static void PutY(Placement child, float y)
    {
        float height = child.Size.Y;
        child.AnchorMin = child.AnchorMin with { Y = 1f };
        child.AnchorMax = child.AnchorMax with { Y = 1f };
        child.SizeDelta = child.SizeDelta with { Y = height };
        float scale = child.LocalScale.Y;
        float above = scale < 0f ? child.Pivot.Y : 1f - child.Pivot.Y;
        child.AnchoredPosition = child.AnchoredPosition with { Y = -y - above * height * Math.Abs(scale) };
    }

    void ListChildren()
    {
        m_children.Clear();
        var children = Object.ChildList;
        for (int i = 0; i < children.Count; i++)
            if (children[i].IsActive && children[i].Place.HasRect) m_children.Add(children[i].Place);
    }

    // Hot: every group, every frame.
    long Fingerprint()
    {
        var hash = new HashCode();
        hash.Add(Place.Size);
        hash.Add(m_align);
        hash.Add(m_padding.left);
        hash.Add(m_padding.right);
        hash.Add(m_padding.top);
        hash.Add(m_padding.bottom);
        AddSettings(ref hash);
        foreach (var child in m_children)
        {
            hash.Add(System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(child));
            hash.Add(child.Size);
            hash.Add(child.LocalScale);
        }
        // The result is never 0, the value of a group that hasn't been laid out yet.
        return (uint)hash.ToHashCode() | 1L << 40;
    }
}
