namespace kvo.client.ui;

/// <summary>
/// A list of any length in a scroll view. It lays out all entries once. Whenever the view has moved far enough, it
/// tells its owner which entries are visible. <see cref="cPoolingScroll"/> also manages the cells.
/// <para>The content's pivot is its upper left corner. The list calculates by itself how far beyond the view entries
/// are kept ready, unless its template sets margins.</para>
/// </summary>
public class cRecycleScroll : Component
{
    public enum ScrollDirection { Vertical = 0, Horizon = 1 }

    /// <param name="position">The entry's lower left corner in the content.</param>
    public delegate void UpdateNodeEvent(bool isVisible, IRecycleScrollNode node, Vector2 position, int index);

    protected sealed record NodeObject(IRecycleScrollNode Node, Rect Rect);

    [Template] protected ScrollView? m_scroll = null;

    /// <summary>How many places a row has, or a column of a list that goes sideways.</summary>
    [Template] int m_lineMaxNum = 1;
    [Template] Padding? m_padding = null;

    /// <summary>How far the view has to move before the list looks for entries that have become visible.</summary>
    [Template] float m_updateRowSize = 100f;

    /// <summary>
    /// How much larger than the view the area is in which entries count as visible, and how far it is moved. Entries
    /// are looked for one row above their place.
    /// </summary>
    [Template] Vector2 m_marginScale = Vector2.One;
    [Template] Vector2 m_marginPos = Vector2.One;
    [Template] ScrollDirection m_scrollType;

    readonly List<List<NodeObject>> m_nodeList = [];
    int m_currentStartRowIndex = -1;
    float m_longestRow;
    Vector2 m_contentSize;
    bool m_sizePooled;

    public event UpdateNodeEvent? OnUpdateNode;

    /// <summary>Raised after each update, with the number of visible entries.</summary>
    public event Action<int>? OnCompleteUpdateNode;

    public int LineNum => m_lineMaxNum;

    /// <summary>Whether all entries have to be shown again.</summary>
    protected bool IsForceUpdate { get; private set; }

    bool IsVertical => m_scrollType == ScrollDirection.Vertical;
    bool FindsMargins => m_marginScale == Vector2.One && m_marginPos == Vector2.One;

    /// <summary>
    /// How far the view moves between two updates. A list that calculates its margins updates at least once for each
    /// row, because otherwise gaps would be visible in a long one.
    /// </summary>
    float Step => FindsMargins && m_longestRow > 0f ? MathF.Min(m_updateRowSize, m_longestRow) : m_updateRowSize;

    /// <summary>Shows these entries. They have to be sorted and filtered already.</summary>
    public virtual void Setup<T>(IEnumerable<T> scrollNodeList) where T : IRecycleScrollNode
    {
        if (!m_sizePooled && m_scroll != null)
        {
            m_contentSize = m_scroll.Content.Size;
            m_sizePooled = true;
        }
        m_currentStartRowIndex = -1;
        m_nodeList.Clear();
        float length = LayOut(scrollNodeList);
        m_longestRow = m_nodeList.Count > 0 ? m_nodeList.Max(LengthOf) : 0f;
        if (m_scroll != null)
        {
            m_scroll.Content.Size = (IsVertical
                ? new Vector2(m_contentSize.X, length) : new Vector2(length, m_contentSize.Y)) + PaddingSize;
            // If the new list is shorter, the old position could lie behind its end.
            m_scroll.NormalizedPosition = Vector2.Clamp(m_scroll.NormalizedPosition, Vector2.Zero, Vector2.One);
        }
        ForceUpdateNode();
    }

    public void ForceUpdateNode()
    {
        IsForceUpdate = true;
        OnMoveScrollEvent(Vector2.Zero);
        IsForceUpdate = false;
    }

    public virtual void OnMoveScrollEvent(Vector2 scrollPos)
    {
        if (!BeginUpdate()) return;

        int visible = 0;
        foreach (var row in m_nodeList)
            foreach (var entry in row)
            {
                bool isVisible = IsSeen(entry);
                OnUpdateNode?.Invoke(isVisible, entry.Node, entry.Rect.Min, visible);
                if (isVisible) visible++;
            }
        Complete(visible);
    }

    /// <summary>Moves the view to an entry that the player can't see completely.</summary>
    public void ScrollIntoView(IRecycleScrollNode node)
    {
        if (m_scroll == null || Find(node) is not { } found) return;

        var view = m_scroll.Viewport.Rect;
        var content = m_scroll.Content.LocalPosition;
        var size = node.GetNodeSize();
        float left = found.Rect.X + content.X, top = found.Rect.Y + content.Y;
        if (top > view.Max.Y || top - size.Y < view.Min.Y || left < view.Min.X || left + size.X > view.Max.X)
            ScrollTo(node);
    }

    /// <summary>Moves the view to an entry, which then stands where the first one stood.</summary>
    public void ScrollTo(IRecycleScrollNode node)
    {
        if (m_scroll == null || Find(node) is not { } found) return;

        var content = m_scroll.Content;
        content.AnchoredPosition = new Vector2(
            m_scroll.Horizontal ? -found.Rect.X - (m_padding?.left ?? 0) : content.AnchoredPosition.X,
            m_scroll.Vertical ? -found.Rect.Y - (m_padding?.top ?? 0) : content.AnchoredPosition.Y);
        m_scroll.VerticalPosition = Math.Clamp(m_scroll.VerticalPosition, 0f, 1f);
        ForceUpdateNode();
    }

    public void SetScrollPos(float x, float y) => m_scroll?.NormalizedPosition = new Vector2(x, y);

    public Vector2 GetScrollPos() => m_scroll?.NormalizedPosition ?? Vector2.Zero;
    public int GetRowNum() => m_nodeList.Count;
    public void SetUpdateRowSize(int updateRowSize) => m_updateRowSize = updateRowSize;

    /// <summary>The parent of the cells.</summary>
    public SceneObject? GetContent() => m_scroll?.Content.Object;

    public void SetEnabled(bool enabled) => m_scroll?.Enabled = enabled;

    protected override void OnFirstFrame() => m_scroll?.Changed.Add(OnMoveScrollEvent);

    protected override void OnDestroy() => m_scroll = null;

    /// <summary>All entries by their rows, in the order of the layout.</summary>
    protected List<List<NodeObject>> Rows => m_nodeList;

    /// <summary>Begins an update. False when the view hasn't moved far enough.</summary>
    protected bool BeginUpdate()
    {
        if (m_scroll == null) return false;

        int index = CalculateRowIndex();
        if (index == m_currentStartRowIndex && !IsForceUpdate) return false;

        m_currentStartRowIndex = index;
        return true;
    }

    // Hot: every entry of the list, for every row that passes.
    protected bool IsSeen(NodeObject entry)
    {
        var view = m_scroll!.Viewport.Rect;
        var content = m_scroll.Content.LocalPosition;
        var rect = entry.Rect;
        if (FindsMargins)
        {
            var size = entry.Node.GetNodeSize();
            var ahead = IsVertical ? new Vector2(0f, Step) : new Vector2(Step, 0f);
            view = Rect.FromCorners(view.Min - ahead, view.Max + ahead);
            rect = new Rect(rect.X, rect.Y - size.Y, size.X, size.Y);
        }
        else
            view = new Rect(view.X + m_marginPos.X, view.Y + m_marginPos.Y, view.Width * m_marginScale.X,
                view.Height * m_marginScale.Y);
        return new Rect(rect.X + content.X, rect.Y + content.Y, rect.Width, rect.Height).Overlaps(view)
            && !entry.Node.IsExclude();
    }

    protected void Complete(int count) => OnCompleteUpdateNode?.Invoke(count);

    Vector2 PaddingSize => m_padding == null ? Vector2.Zero : new Vector2(m_padding.Horizontal, m_padding.Vertical);

    NodeObject? Find(IRecycleScrollNode node) =>
        m_nodeList.SelectMany(static row => row).FirstOrDefault(entry => ReferenceEquals(entry.Node, node));

    /// <summary>How many updates lie between the beginning and the present position.</summary>
    int CalculateRowIndex()
    {
        var size = m_scroll!.Content.Size;
        return (int)MathF.Floor(
            (IsVertical ? m_scroll.VerticalPosition * size.Y : m_scroll.HorizontalPosition * size.X) / Step);
    }

    /// <summary>
    /// Lays out the entries in rows, or in columns for a horizontal list, and returns the length of the list.
    /// </summary>
    float LayOut<T>(IEnumerable<T> nodes) where T : IRecycleScrollNode
    {
        int lines = 0;
        float across = 0f;
        float along = 0f;
        foreach (var node in nodes)
        {
            if (node.IsExclude()) continue;

            int row = m_lineMaxNum == 0 ? 0 : lines / m_lineMaxNum;
            if (row >= m_nodeList.Count)
            {
                if (m_nodeList.Count > 0) along += LengthOf(m_nodeList[^1]);
                m_nodeList.Add([]);
            }
            // An entry that is wider than the rest of its row begins a new one.
            if (lines == row * m_lineMaxNum) across = 0f;
            var size = node.GetNodeSize();
            var (x, y) = IsVertical ? (across, -along) : (along, -across);
            m_nodeList[^1].Add(new NodeObject(node, Pad(new Rect(x, y, size.X, size.Y))));
            lines += node.GetLineSize();
            across += IsVertical ? size.X : size.Y;
        }
        return m_nodeList.Count > 0 ? along + LengthOf(m_nodeList[^1]) : 0f;
    }

    float LengthOf(List<NodeObject> row) =>
        row.Max(entry => IsVertical ? entry.Node.GetNodeSize().Y : entry.Node.GetNodeSize().X);

    Rect Pad(Rect rect) => m_padding == null
        ? rect
        : new Rect(rect.X - m_padding.left, rect.Y - m_padding.top, rect.Width + m_padding.Horizontal,
            rect.Height + m_padding.Vertical);
}
