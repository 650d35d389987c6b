using System.Globalization;

namespace kvo.engine.numbers;

/// <summary>
/// Dates from data files and replies, in all common forms ("2024/1/5 5:00", "2024-01-05T05:00:00Z"). The machine's own
/// time zone and language never matter.
/// </summary>
public static class Dates
{
    /// <summary>
    /// Reads a date. A text without zone is taken as it stands; one with a zone is moved to <paramref name="zone"/>.
    /// The result has no zone mark.
    /// </summary>
    /// <exception cref="FormatException">The text is no date.</exception>
    public static DateTime Parse(string text, TimeSpan zone) =>
        TryParse(text, zone, out var date) ? date : throw new FormatException($"\"{text}\" is no date.");

    public static bool TryParse(string? text, TimeSpan zone, out DateTime date)
    {
        bool isDate = DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out date);
        if (date.Kind != DateTimeKind.Unspecified)
            date = DateTime.SpecifyKind(date.ToUniversalTime() + zone, DateTimeKind.Unspecified);
        return isDate;
    }
}
