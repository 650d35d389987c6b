namespace kvo.client.home;

public enum NewsTag { None = 0, Maintenance = 1, Update = 2, Gacha = 3, Event = 4, Campaign = 5, Bug = 6, Etc = 7 }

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
