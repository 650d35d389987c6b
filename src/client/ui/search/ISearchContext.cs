namespace Filter;

/// <summary>The search of one list: what it offers, and what the player has chosen.</summary>
public interface ISearchContext
{
    string Id { get; }
    ISearchEngine<ISortData> SearchEngine { get; }
    IFilterOption? FilterOption { get; }
    ISortOption? SortOption { get; }

    /// <summary>Whether any filter is active.</summary>
    bool FilterEnabled { get; }

    /// <summary>Loads the choices that the list offers.</summary>
    void LoadOptions();
    void LoadOptionState();
    void SaveOptionState();
}
