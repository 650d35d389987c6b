namespace Filter;

/// <summary>One list's search: what it offers and what the player has chosen.</summary>
public interface ISearchContext
{
    string Id { get; }
    ISearchEngine<ISortData> SearchEngine { get; }
    IFilterOption? FilterOption { get; }
    ISortOption? SortOption { get; }

    /// <summary>Whether something is filtered out.</summary>
    bool FilterEnabled { get; }

    /// <summary>Reads what there is to choose from.</summary>
    void LoadOptions();
    void LoadOptionState();
    void SaveOptionState();
}
