namespace kvo.client.ui;

/// <summary>
/// The long list that keeps its own cells: as many as can be seen at once. Its owner says how a cell is made and how it
/// shows an entry, before the first set-up.
/// </summary>
public sealed class cPoolingScroll : cRecycleScroll
{
    public sealed class Cell(IScrollContent content)
    {
        public IScrollContent Content => content;

        /// <summary>The entry that the cell shows, or showed last.</summary>
        public IRecycleScrollNode? Node { get; set; }

        /// <summary>Whether the entry may have changed since then, while it was out of view.</summary>
        public bool IsOutdated { get; set; }
    }

    readonly List<Cell> m_pool = [];
    readonly List<NodeObject> m_visible = [];

    public Func<IScrollContent>? ContentCreateFunc { get; set; }
    public Action<IScrollContent, IRecycleScrollNode>? SetupContentFunc { get; set; }

    /// <summary>The usual way: the cells are copies of one in the template.</summary>
    /// <param name="show">Called when a cell gets another entry.</param>
    /// <param name="made">Called for each new cell.</param>
    public void CopyCells<TCell, TNode>(TCell origin, Action<TCell, TNode> show, Action<TCell>? made = null)
        where TCell : Component, IScrollContent where TNode : IRecycleScrollNode
    {
        origin.Object.IsActive = false;
        ContentCreateFunc = () =>
        {
            var cell = origin.Object.Copy(GetContent()).Get<TCell>()!;
            made?.Invoke(cell);
            return cell;
        };
        SetupContentFunc = (cell, entry) => show((TCell)cell, (TNode)entry);
    }

    public IEnumerable<IScrollContent> GetPoolContents() => m_pool.Select(static cell => cell.Content);

    public override void Setup<T>(IEnumerable<T> scrollNodeList)
    {
        foreach (var cell in m_pool) cell.Content.Hide();
        base.Setup(scrollNodeList);
    }

    // Hot: whenever a row has passed.
    public override void OnMoveScrollEvent(Vector2 scrollPos)
    {
        if (!BeginUpdate()) return;

        m_visible.Clear();
        foreach (var row in Rows)
            foreach (var entry in row)
                if (IsSeen(entry)) m_visible.Add(entry);
        // Entries that have left the view release their cells first, for those that come into view.
        foreach (var cell in m_pool)
        {
            if (IsShown(cell.Node)) continue;

            cell.Content.Hide();
            cell.IsOutdated |= IsForceUpdate;
        }
        while (m_pool.Count < m_visible.Count) m_pool.Add(new Cell(ContentCreateFunc!()));
        foreach (var entry in m_visible) Show(entry);
        Complete(m_visible.Count - 1);
    }

    bool IsShown(IRecycleScrollNode? node)
    {
        foreach (var entry in m_visible)
            if (ReferenceEquals(entry.Node, node)) return true;
        return false;
    }

    void Show(NodeObject entry)
    {
        var cell = CellOf(entry.Node);
        bool isCurrent = cell is { IsOutdated: false } && !IsForceUpdate;
        cell ??= FreeCell();
        (cell.Node, cell.IsOutdated) = (entry.Node, false);
        if (!isCurrent) SetupContentFunc?.Invoke(cell.Content, entry.Node);
        cell.Content.Show();
        var size = entry.Node.GetNodeSize();
        cell.Content.SetPosition(entry.Rect.Min + new Vector2(size.X, -size.Y) * 0.5f);
    }

    Cell? CellOf(IRecycleScrollNode node)
    {
        foreach (var cell in m_pool)
            if (ReferenceEquals(cell.Node, node)) return cell;
        return null;
    }

    Cell FreeCell()
    {
        foreach (var cell in m_pool)
            if (cell.Node == null || !cell.Content.IsVisible) return cell;
        throw new InvalidOperationException(
            $"A cell of {Object.Path} was shown by somebody else; expected {m_visible.Count} for the list alone.");
    }
}
