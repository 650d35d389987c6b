namespace Filter;

/// <summary>A key that a list can be sorted by.</summary>
public interface ISortItem
{
    string Id { get; }
    bool Enabled { get; set; }
    eSortCategory Category { get; }
    eSortType SortType { get; }
    eSortOrder Order { get; set; }

    /// <summary>
    /// 0 for the main key, positive for keys that break ties, negative for keys that come before all others.
    /// </summary>
    int Priority { get; set; }
    bool IsDesc { get; }
    void Reset();
}
