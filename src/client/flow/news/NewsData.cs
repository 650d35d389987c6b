namespace kvo.client.flow;

public interface INewsData
{
    string Id { get; }
    NewsTag Tag { get; }
    string Title { get; }
    string Message { get; }
    DateTimeOffset PostedDateTime { get; }
}

/// <summary>A news entry. The two priorities order the list.</summary>
public sealed record NewsData(string Id, DateTimeOffset PostedDateTime, NewsTag Tag, string Title, string Message,
    int Prw1, int Prw2) : INewsData;

public interface INewsDataRepository
{
    IEnumerable<INewsData> GetNewsDataList();

    /// <summary>Asks for the news; one of the two callbacks comes.</summary>
    void UpdateAsync(Action<INewsDataRepository>? onComplete, Action<Exception>? onError);
}
