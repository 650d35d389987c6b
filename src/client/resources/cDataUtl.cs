namespace kvo.client.resources;

public static class cDataUtl
{
    /// <summary>At most so many elements in random order, drawn anew by each enumeration.</summary>
    public static IEnumerable<T> Random<T>(IEnumerable<T> source, int count)
    {
        ArgumentNullException.ThrowIfNull(source);
        return source.OrderBy(static _ => System.Random.Shared.NextDouble()).Take(count);
    }
}
