namespace kvo.api.protection;

/// <summary>The ways in which bodies are protected, and the headers that name them.</summary>
public static class BodyProtection
{
    public const int Plain = 1;
    public const int Aes = 2;
    public const int Rsa = 3;

    public const string ProtocolHeader = "x-qz-protocol";
    public const string TokenHeader = "x-qz-token";
    public const string RefreshTokenHeader = "x-qz-refreshtoken";

    /// <summary>
    /// The header with the request's name. It is the same each time a request is sent, so that the server never
    /// carries it out twice.
    /// </summary>
    public const string RequestHeader = "x-qz-request";

    /// <summary>
    /// The headers of a request in the order in which they are set, after the ones that every request carries.
    /// </summary>
    public static IReadOnlyList<KeyValuePair<string, string>> RequestHeaders(int protection) => protection switch
    {
        Aes => AesHeaders,
        Rsa => RsaHeaders,
        _ => PlainHeaders,
    };

    /// <summary>
    /// Whether a reply is marked as protected. An unreadable mark fails like a body that can't be read.
    /// </summary>
    public static bool IsProtected(IReadOnlyDictionary<string, string> replyHeaders) =>
        replyHeaders.TryGetValue(ProtocolHeader, out string? protocol) && int.Parse(protocol) > Plain;

    static readonly KeyValuePair<string, string>[] PlainHeaders =
    [
        new("content-type", "application/json"),
        new("accept", "application/json"),
    ];

    static readonly KeyValuePair<string, string>[] AesHeaders =
    [
        new(ProtocolHeader, $"{Aes}"),
        new("content-type", "application/octet-stream"),
        new("accept", "application/octet-stream"),
        new("cache-control", "no-store"),
    ];

    static readonly KeyValuePair<string, string>[] RsaHeaders =
    [
        new(ProtocolHeader, $"{Rsa}"),
        new("content-type", "text/plain; charset=UTF-8"),
        new("accept", "text/plain"),
        new("cache-control", "no-store"),
    ];
}
