using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using kvo.api;

namespace kvo.server.hosting;

/// <summary>
/// Writes the dates of the news. The files only say how many days ago each entry appeared, because the date depends on
/// the day on which they are served.
/// </summary>
static class NewsDates
{
    public const string Path = "res/news/news.json";

    public static byte[] Fill(byte[] news, DateTimeOffset now)
    {
        var list = JsonNode.Parse(news)!;
        var today = GameCalendar.DayOf(GameCalendar.ToGameTime(now));
        foreach (var entry in list["newsList"]?.AsArray().OfType<JsonObject>() ?? [])
        {
            if (!entry.Remove("daysAgo", out var days)) continue;

            var postedAt = new DateTimeOffset(today.AddDays(-days!.GetValue<int>()), WireTime.OffsetFromUtc);
            entry["postedAt"] = postedAt.ToString("yyyy-MM-dd'T'HH:mm:sszzz", CultureInfo.InvariantCulture);
        }
        return JsonSerializer.SerializeToUtf8Bytes(list);
    }
}
