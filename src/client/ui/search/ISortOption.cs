namespace Filter;

/// <summary>All sort keys of a list.</summary>
public interface ISortOption
{
    /// <summary>The main key; None while no key is switched on.</summary>
    eSortType MainSortType { get; }
    IReadOnlyList<ISortItem> Items { get; }
    void Load();
    void LoadState();
    void SaveState();
    bool IsEnabledItem(string id);
    void Reset();
    void DisableItemsIf(Predicate<ISortItem> predicate);

    /// <summary>Changes an item. Arguments that are missing change nothing.</summary>
    void UpdateItem(string id, bool? enabled = null, int? priority = null, eSortOrder? order = null);
    Func<IEnumerable<ISortData>, IEnumerable<ISortData>> BuildSortFunc(ISearchContext context);
}

public static class SortOptionExtension
{
    /// <summary>The first item that fulfils all given conditions.</summary>
    public static ISortItem? First(this ISortOption? option, bool? enabled = null, eSortType? sortType = null,
        int? priority = null) =>
        option?.Items.FirstOrDefault(item =>
            (enabled == null || item.Enabled == enabled) && (sortType == null || item.SortType == sortType)
                && (priority == null || item.Priority == priority));
}
