namespace Filter;

public interface ISearchEngine<T>
{
    /// <summary>Worked out when it is walked through.</summary>
    IEnumerable<T> Search(IEnumerable<T> source, ISearchContext context);
}
