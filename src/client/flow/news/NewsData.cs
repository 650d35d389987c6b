namespace kvo.client.flow;

public interface INewsData
{
    string Id { get; }
    NewsTag Tag { get; }
    string Title { get; }
    string Message { get; }
    DateTimeOffset PostedDateTime { get; }

    /// <summary>Whether it is shown above newer entries.</summary>
    bool IsPinned { get; }
}

/// <summary>A news entry. The list is sorted by the two priorities.</summary>
public sealed record NewsData(string Id, DateTimeOffset PostedDateTime, NewsTag Tag, string Title, string Message,
    int Prw1, int Prw2) : INewsData
{
    public bool IsPinned => Prw1 > 0;
}

public interface INewsDataRepository
{
    IEnumerable<INewsData> GetNewsDataList();

    /// <summary>Loads the news. One of the two callbacks is called.</summary>
    void UpdateAsync(Action<INewsDataRepository>? onComplete, Action<Exception>? onError);
}
