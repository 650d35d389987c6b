/*
 * Places a group of canvases and draw groups relative to one base order. The orders set in the
 * template serve as offsets, which are stored per object and added to whichever base is asked for.
 */
namespace kvo.client.ui;

/// <summary>Moves a template's canvases together: each child keeps its distance to the base order.</summary>
public sealed class CanvasOrderController : Component
{
    [Template] Canvas m_baseCanvas = null!;
    [Template] List<Canvas> uiCanvasList = [];
    [Template] List<DrawGroup> m_sortingGroup = [];
    readonly Dictionary<Canvas, int> m_defaultCanvasOrder = [];
    readonly Dictionary<DrawGroup, int> m_defaultSortingGroupOrder = [];

    public int BaseCanvasSortingOrder => m_baseCanvas.Order;
    /// <summary>
    /// Needs an earlier SetupUICanvas with at least one listed canvas, because Max throws on an
    /// empty collection.
    /// </summary>
    public int CanvasMaxSortingOrder => m_baseCanvas.Order + m_defaultCanvasOrder.Values.Max();
    public int SortingGroupMaxSortingOrder => m_baseCanvas.Order + m_defaultSortingGroupOrder.Values.Max();

    public void SetupUICanvas(int orderInLayer)
    {
        SetOrder(m_baseCanvas, orderInLayer);
        foreach (var canvas in uiCanvasList)
        {
            // Only the first call stores the offset. An order of 5 becomes 105 at base 100, and
            // 205 at base 200, not 305.
            m_defaultCanvasOrder.TryAdd(canvas, canvas.Order);
            SetOrder(canvas, orderInLayer + m_defaultCanvasOrder[canvas]);
        }
        foreach (var group in m_sortingGroup)
        {
            m_defaultSortingGroupOrder.TryAdd(group, group.Order);
            group.Order = orderInLayer + m_defaultSortingGroupOrder[group];
        }
    }

    static void SetOrder(Canvas canvas, int order)
    {
        canvas.HasOwnOrder = true;
        canvas.Order = order;
    }
}
