using System.Net;
using System.Text;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>Escapes and reads texts in web addresses.</summary>
public static class NetUtility
{
    /// <summary>The marks that a whole address may contain unescaped.</summary>
    const string AddressMarks = "-._~:/?#[]@!$&'()*+,;=";

    /// <summary>
    /// Keeps A-Z, a-z, 0-9, "-", ".", "_" and "~", and escapes everything else as UTF-8 bytes (RFC 3986).
    /// </summary>
    public static string EscapeUriDataString(string text) => Uri.EscapeDataString(text);

    public static string UnescapeUriDataString(string text) => Uri.UnescapeDataString(text);
    public static string UnescapeUriString(string text) => Uri.UnescapeDataString(text);

    /// <summary>Escapes a whole address, in which the marks between its parts stay.</summary>
    public static string EscapeUriString(string text)
    {
        var escaped = new StringBuilder();
        foreach (byte value in Encoding.UTF8.GetBytes(text))
        {
            if (char.IsAsciiLetterOrDigit((char)value) || AddressMarks.Contains((char)value))
                escaped.Append((char)value);
            else escaped.Append('%').Append(value.ToString("X2"));
        }
        return escaped.ToString();
    }

    /// <summary>Escapes a text for a form, in which spaces become "+".</summary>
    public static string EscapeHtmlString(string text) => WebUtility.UrlEncode(text);

    public static string UnescapeHtmlString(string text) => WebUtility.UrlDecode(text);

    public static void AppendEncodedPath(UriBuilder builder, string? path)
    {
        if (!string.IsNullOrEmpty(path)) Append(builder, EscapeUriString(path));
    }

    /// <summary>
    /// Appends the steps of a path, without empty ones. Ids come from outside, so each is escaped and stays a single
    /// step.
    /// </summary>
    public static void AppendSteps(UriBuilder builder, params IEnumerable<string?> steps)
    {
        foreach (string? step in steps)
        {
            if (string.IsNullOrEmpty(step)) continue;
            if (step is "." or "..") throw new ArgumentException($"\"{step}\" is no id.");

            Append(builder, EscapeUriDataString(step).Replace("%40", "@").Replace("%2C", ","));
        }
    }

    public static string EncodeQuery(Pairs map, bool normalize = false, string quote = "")
    {
        ArgumentNullException.ThrowIfNull(map);
        ArgumentNullException.ThrowIfNull(quote);
        var pairs = map.Select(static pair =>
            (Name: EscapeUriDataString(pair.Key), Value: EscapeUriDataString(pair.Value ?? "")));
        if (normalize) pairs = pairs.OrderBy(static pair => pair.Name, StringComparer.Ordinal);
        return quote + string.Join($"{quote}&{quote}", pairs.Select(static pair => $"{pair.Name}={pair.Value}"))
            + quote;
    }

    /// <summary>Splits a query. Names and values aren't unescaped; a part without "=" has no value.</summary>
    public static List<KeyValuePair<string, string?>> ParseQueryString(string query)
    {
        ArgumentNullException.ThrowIfNull(query);
        query = query.TrimStart('?');
        return query == "" ? [] : [.. query.Split('&').Select(static piece => piece.Split('='))
            .Select(static parts => new KeyValuePair<string, string?>(parts[0], parts.Length == 2 ? parts[1] : null))];
    }

    /// <summary>One byte for each character, "?" for those beyond ASCII.</summary>
    public static byte[] StringToAscii(string text) =>
        [.. text.Select(static letter => letter < 128 ? (byte)letter : (byte)'?')];

    static void Append(UriBuilder builder, string escaped) =>
        builder.Path = builder.Path.EndsWith('/') ? builder.Path + escaped : $"{builder.Path}/{escaped}";
}
