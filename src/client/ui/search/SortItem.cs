namespace Filter;

/// <summary>A key by which a list can be sorted. It has no state before its first reset.</summary>
public sealed class SortItem(string key, eSortCategory category, eSortType sortType, bool initialEnabled,
    int initialPriority, eSortOrder initialOrder) : ISortItem
{
    public string Id => key;
    public eSortCategory Category => category;
    public eSortType SortType => sortType;
    public bool InitialEnabled => initialEnabled;
    public int InitialPriority => initialPriority;
    public eSortOrder InitialOrder => initialOrder;
    public bool Enabled { get; set; }
    public int Priority { get; set; }
    public eSortOrder Order { get; set; }
    public bool IsDesc => Order == eSortOrder.Descending;

    public void Reset()
    {
        Enabled = initialEnabled;
        Priority = initialPriority;
        Order = initialOrder;
    }
}
