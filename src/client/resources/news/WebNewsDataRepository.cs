/*
 * Fetches the news as JSON with one GET and holds it as a sorted list in memory. UpdateAsync
 * empties the list, awaits the reply and lets Read turn it into NewsData; GetNewsDataList hands
 * out whatever is held at that moment, so it is empty while a request runs.
 */
using System.Globalization;
using kvo.engine.web;

namespace kvo.client.resources;

/// <summary>News from the content host. An update that fails leaves an empty list.</summary>
public sealed class WebNewsDataRepository(string url) : INewsDataRepository
{
    sealed class NewsFile
    {
        public List<Entry> newsList = [];
    }

    sealed class Entry
    {
        public string id = "";
        public int prw1;
        public int prw2;
        public string postedAt = "";
        public int tag;
        public string title = "";
        public string message = "";
    }

    const int SilenceSeconds = 30;

    List<NewsData> m_newsDataList = [];

    public string Url => url;

    public IEnumerable<INewsData> GetNewsDataList() => m_newsDataList;

    public async void UpdateAsync(Action<INewsDataRepository>? onComplete, Action<Exception>? onError)
    {
        m_newsDataList = [];
        try
        {
            var reply = await new WebRequest("GET", url) { TimeLimitSeconds = SilenceSeconds }.Send();
            if (!reply.IsSuccess)
            {
                Log.Error($"Faild to get news from {url}. {reply.Error}");
                // Thrown so that a failed request takes the same path as unreadable JSON or a bad
                // date: the catch below, then onError.
                throw new IOException(reply.Error);
            }
            m_newsDataList = Read(reply.Text);
            onComplete?.Invoke(this);
        }
        catch (Exception error)
        {
            Log.Error($"Failed to get news. {error.Message}");
            onError?.Invoke(error);
        }
    }

    /// <summary>
    /// Highest prw1 first, then newest, then highest prw2. The id only settles ties, compared as
    /// text, so "9" comes before "10".
    /// </summary>
    static List<NewsData> Read(string json) => [.. JsonMapper.Read<NewsFile>(json).newsList
        .Select(static entry => new NewsData(entry.id, Posted(entry.postedAt), (NewsTag)entry.tag, entry.title, entry.message, entry.prw1, entry.prw2))
        .OrderByDescending(static news => news.Prw1)
        .ThenByDescending(static news => news.PostedDateTime)
        .ThenByDescending(static news => news.Prw2)
        .ThenByDescending(static news => news.Id, StringComparer.Ordinal)];

    /// <summary>
    /// A text without an offset is read as UTC; one with an offset keeps it.
    /// </summary>
    static DateTimeOffset Posted(string text) => DateTimeOffset.Parse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal);
}
