using System.Text.Json;
using System.Text.Json.Nodes;
using kvo.database;

namespace kvo.server.hosting;

/// <summary>
/// Writes the dates of the news. The files only say how many days before the first player each entry appeared, or at
/// which time of the month or year it is shown.
/// </summary>
static class NewsDates
{
    public const string Path = "res/news/news.json";

    public static byte[] Fill(byte[] news, DateTimeOffset now, DateTimeOffset beginning)
    {
        var list = JsonNode.Parse(news)!;
        var (today, firstDay) = (GameCalendar.ToGameTime(now), GameCalendar.DayOf(GameCalendar.ToGameTime(beginning)));
        foreach (var entry in list["newsList"]?.AsArray().OfType<JsonObject>().ToList() ?? [])
        {
            if (entry.Remove("daysAgo", out var days))
                Post(entry, firstDay.AddDays(-days!.GetValue<int>()));
            else if (entry.Remove("opens", out var opens) && entry.Remove("closes", out var closes))
                Announce(entry, GameCalendar.TermAt(today, $"{opens}", $"{closes}"), today);
        }
        return JsonSerializer.SerializeToUtf8Bytes(list);
    }

    /// <summary>The id of a repeating entry is different each time, so that it counts as unread again.</summary>
    static void Announce(JsonObject entry, (DateTime? Start, DateTime? End) term, DateTime today)
    {
        if (!GameCalendar.IsInTerm(today, term.Start, term.End))
        {
            entry.Parent!.AsArray().Remove(entry);
            return;
        }
        entry["id"] = $"{entry["id"]}-{term.Start:yyyyMMdd}";
        Post(entry, term.Start!.Value);
    }

    static void Post(JsonObject entry, DateTime day) =>
        entry["postedAt"] = new DateTimeOffset(day, GameCalendar.OffsetFromUtc).ToString("yyyy-MM-dd'T'HH:mm:sszzz");
}
