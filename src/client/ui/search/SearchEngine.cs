/*
 * Runs the context's filter before its sort, so that only accepted entries are ordered, and skips
 * either step if its option is null.
 */
namespace Filter;

/// <summary>Filters entries and then sorts them.</summary>
public sealed class SearchEngine : ISearchEngine<ISortData>
{
    public IEnumerable<ISortData> Search(IEnumerable<ISortData> source, ISearchContext context)
    {
        var found = context.FilterOption is { } filter ? source.Where(filter.BuildFilterFunc(context)) : source;
        return context.SortOption is { } sort ? sort.BuildSortFunc(context)(found) : found;
    }
}
