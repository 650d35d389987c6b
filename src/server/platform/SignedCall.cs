/*
 * Rebuilds the text that the sender of a request must have signed, and compares signatures. Read
 * collects the protocol fields from the Authorization header and combines them with the method,
 * address and query into that text. The caller then looks up the secrets by the fields it finds
 * here and passes them to IsSignedWith; until that returns true, the fields are mere claims.
 */
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;

namespace kvo.server.platform;

/// <summary>The sender of a request, according to its signature (OAuth 1.0, HMAC-SHA1).</summary>
sealed class SignedCall
{
    const string Scheme = "OAuth ";

    readonly Dictionary<string, string> m_protocol;
    readonly string m_text;

    SignedCall(Dictionary<string, string> protocol, string text) => (m_protocol, m_text) = (protocol, text);

    /// <summary>
    /// A missing field gives an empty text and not null.
    /// </summary>
    public string this[string name] => m_protocol.GetValueOrDefault(name, "");

    public static SignedCall? Read(HttpRequest request)
    {
        string header = request.Headers.Authorization.ToString();
        if (!header.StartsWith(Scheme, StringComparison.Ordinal)) return null;

        var protocol = new Dictionary<string, string>();
        // Fields that don't have the form name="value" are skipped, and the last of two with the
        // same name wins.
        foreach (string field in header[Scheme.Length..].Split(','))
            if (field.Split('=', 2) is [var name, ['"', .. var value, '"']])
                protocol[name.Trim()] = Uri.UnescapeDataString(value);

        // The path exactly as it was sent. After decoding and encoding it could be different.
        string target = request.HttpContext.Features.Get<IHttpRequestFeature>()!.RawTarget;
        string[] parts = target.Split('?', 2);
        var query = parts.Length < 2 || parts[1] == "" ? [] : parts[1].Split('&').Select(static pair =>
        {
            string[] sides = pair.Split('=', 2);
            return KeyValuePair.Create(Uri.UnescapeDataString(sides[0]), Uri.UnescapeDataString(sides[^1]));
        });
        // The signature can't cover itself, so it is left out. Sorting makes the result
        // independent of the order of sending: nonce n with the query b=2&a=1 gives
        // a=1&b=2&oauth_nonce=n.
        string parameters = string.Join('&', protocol.Where(static pair => pair.Key != "oauth_signature").Concat(query)
            .OrderBy(static pair => pair.Key, StringComparer.Ordinal)
            .Select(static pair => $"{pair.Key}={Uri.EscapeDataString(pair.Value)}"));
        string address = $"{request.Scheme}://{request.Host}{parts[0]}";
        // Each of the three pieces is encoded once more, so the "&" inside the parameters becomes
        // %26 and can't be confused with the two that join the pieces.
        return new SignedCall(protocol, string.Join('&',
            new[] { request.Method, address, parameters }.Select(Uri.EscapeDataString)));
    }

    public bool IsSignedWith(string consumerSecret, string tokenSecret)
    {
        string key = $"{Uri.EscapeDataString(consumerSecret)}&{Uri.EscapeDataString(tokenSecret)}";
        string right = Convert.ToBase64String(
            HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(m_text)));
        // The time of the comparison doesn't reveal how much of a signature was right. Comparing
        // the Base64 texts also means that a malformed signature gives false and doesn't throw.
        return CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(right),
            Encoding.UTF8.GetBytes(this["oauth_signature"]));
    }
}
