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
    /// 0 for the main key, above it for those that break ties, below it for keys that go before all others.
    /// </summary>
    int Priority { get; set; }
    bool IsDesc { get; }
    void Reset();
}
