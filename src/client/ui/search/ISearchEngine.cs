namespace Filter;

public interface ISearchEngine<T>
{
    /// <summary>Filters and sorts. The work is done when the result is read.</summary>
    IEnumerable<T> Search(IEnumerable<T> source, ISearchContext context);
}
