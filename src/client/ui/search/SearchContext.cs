/*
 * Ties a list's search engine to its filter and sort options and passes loading and saving on to
 * both, skipping one that is null. LoadOptions has to run before LoadOptionState, because saved
 * choices are applied to the items that it creates.
 */
namespace Filter;

public class SearchContext(string id, ISearchEngine<ISortData>? engine, IFilterOption? filterOption,
    ISortOption? sortOption) : ISearchContext
{
    public string Id { get; } = id
        ?? throw new ArgumentNullException(nameof(id), "SearchContext's ID must not be null.");
    public ISearchEngine<ISortData> SearchEngine { get; set; } = engine ?? new SearchEngine();
    public IFilterOption? FilterOption { get; set; } = filterOption;
    public ISortOption? SortOption { get; set; } = sortOption;
    public bool FilterEnabled => FilterOption?.Enabled ?? false;

    public virtual void LoadOptions()
    {
        FilterOption?.Load();
        SortOption?.Load();
    }

    public virtual void LoadOptionState()
    {
        FilterOption?.LoadState();
        SortOption?.LoadState();
    }

    public virtual void SaveOptionState()
    {
        FilterOption?.SaveState();
        SortOption?.SaveState();
    }
}
