/*
 * Wraps a present for the scroll, the filter and the sorting. The page sets HideFlag, and
 * IsExclude reports it to the scroll.
 */
namespace kvo.client.shop;

/// <summary>A present in the list.</summary>
public sealed class cPresentListNode(PresentItem present, Vector2 size) : IRecycleScrollNode, ISortData,
    IFilteredPresent
{
    public PresentItem PresentData => present;
    public string RewardResourceId => present.RewardRid;

    /// <summary>Whether the filter hides it.</summary>
    public bool HideFlag { get; set; }

    public Vector2 GetNodeSize() => size;
    public int GetLineSize() => 1;
    public bool IsExclude() => HideFlag;

    public IComparable GetComparison(eSortType sortType, ISearchContext? context)
    {
        // A present without a receive date sorts as the earliest. Other types are logged and give
        // equal keys.
        if (sortType == eSortType.Get) return present.receive_at ?? DateTime.MinValue;

        Log.Error($"ソート条件の文字列が存在しません {sortType}");
        return sortType;
    }
}
