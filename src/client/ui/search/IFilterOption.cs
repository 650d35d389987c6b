namespace Filter;

/// <summary>All filter conditions of a list.</summary>
public interface IFilterOption
{
    /// <summary>Whether any condition is switched on.</summary>
    bool Enabled { get; }
    IReadOnlyList<IFilterItem> Items { get; }
    void Load();
    void LoadState();
    void SaveState();
    bool IsEnabledItem(string id);
    void Reset();
    void UpdateItem(string id, bool? enabled = null);
    Func<ISortData, bool> BuildFilterFunc(ISearchContext context);
}
