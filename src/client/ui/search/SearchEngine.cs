namespace Filter;

/// <summary>Filters, then sorts.</summary>
public sealed class SearchEngine : ISearchEngine<ISortData>
{
    public IEnumerable<ISortData> Search(IEnumerable<ISortData> source, ISearchContext context)
    {
        var found = context.FilterOption is { } filter ? source.Where(filter.BuildFilterFunc(context)) : source;
        return context.SortOption is { } sort ? sort.BuildSortFunc(context)(found) : found;
    }
}
