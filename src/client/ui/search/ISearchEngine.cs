namespace Filter;

public interface ISearchEngine<T>
{
    /// <summary>Filters and sorts. The result is worked out when it is walked through.</summary>
    IEnumerable<T> Search(IEnumerable<T> source, ISearchContext context);
}
