/*
 * Downloads the news as JSON and keeps them as a sorted list. UpdateAsync starts Update as a
 * routine of the CanvasManager. Update waits for the reply, has Read convert and sort it, and
 * reports through the callbacks; GetNewsDataList then gives the result.
 */
using System.Collections;
using System.Globalization;
using kvo.engine.web;

namespace kvo.client.home;

/// <summary>Loads the news from the content host. After a failure the list is empty.</summary>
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

    public void UpdateAsync(Action<INewsDataRepository>? onComplete, Action<Exception>? onError) =>
        CanvasManager.Instance.StartRoutine(Update(onComplete, onError));

    IEnumerator Update(Action<INewsDataRepository>? onComplete, Action<Exception>? onError)
    {
        // Emptied before the request, so GetNewsDataList gives nothing while a new load runs.
        m_newsDataList = [];
        var request = new WebRequest("GET", url) { TimeLimitSeconds = SilenceSeconds }.Send();
        // C# allows no yield return inside a try block with a catch, so the wait stands before it
        // and the result is read inside.
        yield return request;
        try
        {
            var reply = request.Result;
            if (!reply.IsSuccess)
            {
                Log.Error($"Faild to get news from {url}. {reply.Error}");
                // Thrown only to reach the catch below, so that a failed request and unreadable
                // content both end in onError.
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
    /// Prw1 outranks the date: an old entry with Prw1 1 stands above a new one with 0. Prw2 counts
    /// only between entries with equal Prw1 and time, and the id settles what is left, so the order
    /// doesn't depend on the file.
    /// </summary>
    static List<NewsData> Read(string json) => [.. JsonMapper.Read<NewsFile>(json).newsList
        .Select(static entry => new NewsData(entry.id, Posted(entry), (NewsTag)entry.tag, entry.title, entry.message,
            entry.prw1, entry.prw2))
        .OrderByDescending(static news => news.Prw1)
        .ThenByDescending(static news => news.PostedDateTime)
        .ThenByDescending(static news => news.Prw2)
        .ThenByDescending(static news => news.Id, StringComparer.Ordinal)];

    /// <summary>
    /// A time without an offset is taken as UTC. One unreadable time throws, which fails the whole
    /// load and not just this entry.
    /// </summary>
    static DateTimeOffset Posted(Entry entry) =>
        DateTimeOffset.TryParse(entry.postedAt, null, DateTimeStyles.AssumeUniversal, out var time)
            ? time
            : throw new FormatException($"news entry \"{entry.id}\": postedAt is \"{entry.postedAt}\"; "
                + "expected a time such as 2024-01-31T05:00:00+09:00");
}
