namespace Filter;

/// <summary>An entry of a list that can be sorted.</summary>
public interface ISortData
{
    /// <summary>What the entry is sorted by; all answers for one key can be compared with each other.</summary>
    IComparable GetComparison(eSortType sortType, ISearchContext? context);
}
