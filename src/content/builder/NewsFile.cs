using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.RegularExpressions;
using kvo.database;

namespace kvo.content.builder;

/// <summary>
/// Converts "news.txt" to the list that the client loads. The format of an entry is described in the comments of the
/// text.
/// </summary>
static partial class NewsFile
{
    static readonly string[] Tags = ["none", "maintenance", "update", "gacha", "event", "campaign", "bug", "etc"];
    static readonly JsonWriterOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>
    /// Writes the list. The server calculates the dates from the number of days, so that the news are never old, and
    /// leaves out what belongs to another time of the month or the year.
    /// </summary>
    public static byte[] Write(string file, string text, ContentErrors errors)
    {
        var stream = new MemoryStream();
        using (var writer = new Utf8JsonWriter(stream, Readable))
        {
            writer.WriteStartObject();
            writer.WriteStartArray("newsList");
            foreach (var (line, head, body) in Entries(text))
                Write(writer, head, body, fault => errors.Add(file, line, fault));
            writer.WriteEndArray();
            writer.WriteEndObject();
        }
        return stream.ToArray();
    }

    /// <summary>
    /// The names of the pictures without their extension, each with the first line of its entry: those inside an entry,
    /// and those that a link opens at full size.
    /// </summary>
    public static IEnumerable<(int Line, string Name, bool IsInText)> Pictures(string text) =>
        Entries(text).SelectMany(entry => PictureName().Matches(entry.Body)
            .Select(match => (entry.Line, Name: match.Groups[2].Value, IsInText: match.Groups[1].Success)))
            .DistinctBy(static picture => (picture.Name, picture.IsInText));

    static IEnumerable<(int Line, string Head, string Body)> Entries(string text)
    {
        var body = new StringBuilder();
        string? head = null;
        int number = 0, start = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            if (line.Split(' ', 2) is not ["==", var next])
            {
                if (head != null) body.Append(line).Append('\n');
                continue;
            }
            if (head != null) yield return (start, head, body.ToString().Trim('\n'));
            (head, start) = (next, number);
            body.Clear();
        }
        if (head != null) yield return (start, head, body.ToString().Trim('\n'));
    }

    static void Write(Utf8JsonWriter writer, string head, string body, Action<string> report)
    {
        var cells = head.Split('|', StringSplitOptions.TrimEntries);
        if (cells is not [var id, var words, var time, var title] || Tag(words) is not (> 0 and var tag)
            || !IsTime(time))
        {
            report($"\"{head}\" is no news; "
                + "expected id | tag | days ago, or a period such as */*/05 to */*/15 | heading, "
                + $"and as tag {string.Join(", ", Tags.Skip(1))}");
            return;
        }
        writer.WriteStartObject();
        writer.WriteString("id", id);
        writer.WriteNumber("prw1", words.EndsWith(" top", StringComparison.Ordinal) ? 1 : 0);
        writer.WriteNumber("prw2", 0);
        if (int.TryParse(time, out int daysAgo)) writer.WriteNumber("daysAgo", daysAgo);
        else
        {
            var (opens, closes) = Period(time);
            writer.WriteString("opens", opens);
            writer.WriteString("closes", closes);
        }
        writer.WriteNumber("tag", tag);
        writer.WriteString("title", title);
        writer.WriteString("message", body);
        writer.WriteEndObject();
    }

    static bool IsTime(string cell)
    {
        if (int.TryParse(cell, out _)) return true;

        try
        {
            var (opens, closes) = Period(cell);
            return GameCalendar.TermAt(DateTime.UnixEpoch, opens, closes).Start != null;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    static (string Opens, string Closes) Period(string cell) =>
        cell.Split(" to ", StringSplitOptions.TrimEntries) is [var opens, var closes] ? (opens, closes) : ("", "");

    static int Tag(string words) => Array.IndexOf(Tags, words.Split(' ')[0]);

    [GeneratedRegex("""("image":")?([\w-]+)\.png""")]
    private static partial Regex PictureName();
}
