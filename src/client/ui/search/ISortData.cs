namespace Filter;

/// <summary>An entry of a list that can be sorted.</summary>
public interface ISortData
{
    /// <summary>
    /// The value by which the entry is sorted. Values for the same key can be compared with each other.
    /// </summary>
    IComparable GetComparison(eSortType sortType, ISearchContext? context);
}
