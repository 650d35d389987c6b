using System.Security.Cryptography;
using System.Text;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>Signs requests with OAuth 1.0 (RFC 5849) and HMAC-SHA1. Bodies aren't part of the signature.</summary>
public static class OAuthUtils
{
    /// <summary>Creates the whole line of the header, with its name.</summary>
    /// <param name="url">The address without its query.</param>
    public static string CreateAuthorizationHeader(OAuthKind oauthKind, OAuthParams oauthParams, string method,
        string url, Pairs? queryParams, Pairs? additionalOAuthHeaderParams) =>
        CreateAuthorizationHeader(oauthKind, oauthParams, method, url, queryParams, additionalOAuthHeaderParams,
            Guid.NewGuid().ToString(), (long)Math.Round((DateTime.UtcNow - DateTime.UnixEpoch).TotalSeconds));

    internal static string CreateAuthorizationHeader(OAuthKind oauthKind, OAuthParams oauthParams, string method,
        string url, Pairs? queryParams, Pairs? additionalOAuthHeaderParams, string nonce, long timestamp)
    {
        Check(oauthKind, oauthParams);
        bool isForPlayer = oauthKind == OAuthKind.ThreeLegged;
        var protocol = new Dictionary<string, string?>
        {
            ["oauth_consumer_key"] = oauthParams.consumerKey,
            ["oauth_nonce"] = nonce,
            ["oauth_signature_method"] = "HMAC-SHA1",
            ["oauth_timestamp"] = timestamp.ToString(),
            ["oauth_version"] = "1.0",
        };
        if (isForPlayer) protocol.Add("oauth_token", oauthParams.accessToken.token);
        foreach (var (name, value) in additionalOAuthHeaderParams ?? []) protocol.Add(name, value);

        string parameters = string.Join('&', Sorted(protocol.Concat(queryParams ?? []))
            .Select(static pair => $"{pair.Key}={Encode(pair.Value!)}"));
        string text = $"{Encode(method)}&{Encode(url)}&{Encode(parameters)}";
        string key = Encode(oauthParams.consumerSecret!) + "&"
            + (isForPlayer ? Encode(oauthParams.accessToken.tokenSecret!) : "");
        protocol.Add("oauth_signature",
            Convert.ToBase64String(HMACSHA1.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(text))));

        return "Authorization: OAuth "
            + string.Join(',', Sorted(protocol).Select(static pair => $"{pair.Key}=\"{Encode(pair.Value!)}\""));
    }

    static void Check(OAuthKind kind, OAuthParams with)
    {
        if (kind == OAuthKind.None) throw new ArgumentException($"oauthKind must not be {kind}");
        Need(with.consumerKey, "oauthParams.consumerKey must not be Null or Empty.");
        Need(with.consumerSecret, "oauthParams.consumerSecret must not be Null or Empty.");
        if (kind != OAuthKind.ThreeLegged) return;

        Need(with.accessToken.token, "When using 3-legged OAuth, AccessToken must not be Null or Empty.");
        Need(with.accessToken.tokenSecret, "When using 3-legged OAuth, AccessTokenSecret must not be Null or Empty.");
    }

    static void Need(string? value, string complaint)
    {
        if (string.IsNullOrEmpty(value)) throw new ArgumentException(complaint);
    }

    /// <summary>
    /// Parameters with equal names keep their order: those of the protocol come before those of the query.
    /// </summary>
    static Pairs Sorted(Pairs pairs) =>
        pairs.Where(static pair => pair.Value != null).OrderBy(static pair => pair.Key, StringComparer.Ordinal);

    static string Encode(string text) => NetUtility.EscapeUriDataString(text);
}
