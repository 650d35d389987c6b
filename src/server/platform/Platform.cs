using System.Globalization;
using System.Net;
using System.Text.Json;
using kvo.server.accounts;
using kvo.server.hosting;
using Microsoft.AspNetCore.Http;

namespace kvo.server.platform;

/// <summary>
/// Stands in for the publisher's platform, so that the game's side of it can be tried: its commands, people and their
/// friends, messages, and the relay to the game's own servers. Whoever wants it sets
/// <see cref="ServerOptions.Platform"/>.
/// </summary>
public sealed class Platform(string gameId, TimeProvider clock)
{
    internal const string Folder = "/platform/";

    static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(30);
    static readonly TimeSpan LongestWay = TimeSpan.FromMinutes(5);
    static readonly HttpClient Outside = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false });

    static readonly string[] Pages = ["Profile", "Support", "Inquiry", "Settings", "Invite", "GameStore", "MyGames",
        "Information", "Community", "TermsOfService", "Upgrade", "Game/7"];

    readonly Lock m_gate = new();
    readonly SeenNonces m_nonces = new();
    readonly Dictionary<string, DateTimeOffset> m_securityTokens = [];

    public string ConsumerKey { get; } = RandomText.Secret();
    public string ConsumerSecret { get; } = RandomText.Secret();

    public IReadOnlyList<Member> Members { get; } =
    [
        new("1001", "ともしび", "2", "1002", "1003"),
        new("1002", "よあけ", "2", "1001"),
        new("1003", "まれびと", "1", "1001"),
    ];

    /// <summary>What a game needs to know to come here as that member, as a settings file.</summary>
    public string SettingsFor(Member member, Uri server)
    {
        string root = $"{server}{Folder[1..]}";
        return JsonSerializer.Serialize(new
        {
            endpoint = root + "command/",
            endpointSandbox = root + "command/sandbox/",
            relay = root + "relay/request",
            relaySandbox = root + "relay/request",
            settings = new { appId = gameId, gameName = gameId, developmentMode = "sandbox", consumerKey = ConsumerKey,
                consumerSecret = ConsumerSecret, environment = "dev" },
            loginInfo = new
            {
                userId = member.Id,
                secondaryId = member.SecondaryId,
                accessToken = new { token = member.Token, tokenSecret = member.TokenSecret },
                securityToken = new { token = NewSecurityToken(), dateTime = clock.GetUtcNow().ToString("O") },
            },
            socialApiInfo = new { restricted = false, scheme = server.Scheme, host = server.Authority,
                endpoint = Folder + "social" },
            communityInfo = new { available = true, title = "ひろば" },
            pages = Pages.ToDictionary(static page => page, page => $"{root}pages/{page}"),
            games = new[] { new { appId = "7", title = "よあけの灯台", isNew = true } },
        });
    }

    internal async Task Handle(HttpContext http, string path)
    {
        if (path.StartsWith("pages/", StringComparison.Ordinal))
        {
            http.Response.ContentType = "text/html; charset=utf-8";
            await http.Response.WriteAsync($"<title>{gameId}</title><h1>{WebUtility.HtmlEncode(path[6..])}</h1>");
            return;
        }
        using var reader = new StreamReader(http.Request.Body);
        string body = await reader.ReadToEndAsync();
        var (status, reply) = Caller(http.Request) is not { } caller
            ? (StatusCodes.Status401Unauthorized, "{}")
            : path.Split('/', StringSplitOptions.RemoveEmptyEntries) switch
            {
                ["command", ..] => Command(body),
                ["social", "people", var guid, var selector, .. var rest] =>
                    People(caller, guid, selector, rest.FirstOrDefault(), http.Request.Query),
                ["social", "messages", "@me", "@outbox"] => Send(caller, body),
                ["relay", "request"] => await Relay(body),
                _ => (StatusCodes.Status404NotFound, "{}"),
            };
        http.Response.StatusCode = status;
        await http.Response.WriteAsync(reply);
    }

    /// <summary>Who asks: a member, or the game itself, which may name one.</summary>
    /// <returns>None when the signature is wrong, too old or was used before.</returns>
    string? Caller(HttpRequest request)
    {
        if (SignedCall.Read(request) is not { } call || call["oauth_consumer_key"] != ConsumerKey) return null;

        var member = Members.FirstOrDefault(member => member.Token == call["oauth_token"]);
        if (member == null && call["oauth_token"] != ""
            || !call.IsSignedWith(ConsumerSecret, member?.TokenSecret ?? ""))
            return null;

        var now = clock.GetUtcNow();
        bool isFresh = long.TryParse(call["oauth_timestamp"], CultureInfo.InvariantCulture, out long sent)
            && Math.Abs(now.ToUnixTimeSeconds() - sent) <= LongestWay.TotalSeconds;
        return isFresh && m_nonces.Add(call["oauth_nonce"], now) ? member?.Id ?? call["requestor_id"] : null;
    }

    (int, string) Command(string body)
    {
        using var json = JsonDocument.Parse(body);
        var values = json.RootElement.GetProperty("params");
        switch (json.RootElement.GetProperty("command").GetString())
        {
            case "config/get":
                return Json(new { code = "OK", result = new { site = gameId, maintenance = new { flag = 0 } } });

            case "user/check" or "user/token":
                string? id = values.GetProperty("secondary_id").GetString();
                return Members.FirstOrDefault(member => member.SecondaryId == id) is { } found
                    ? Json(new { code = "OK", result = new { user_id = found.Id, oauth_token = found.Token,
                        oauth_token_secret = found.TokenSecret, st = NewSecurityToken() } })
                    : (StatusCodes.Status404NotFound, "{}");

            default: return (StatusCodes.Status400BadRequest, "{}");
        }
    }

    (int, string) People(string caller, string guid, string selector, string? person, IQueryCollection query)
    {
        string id = guid == "@me" ? caller : guid;
        if (Members.FirstOrDefault(member => member.Id == id) is not { } about)
            return (StatusCodes.Status404NotFound, "{}");

        string[] fields = query["fields"].ToString().Split(',', StringSplitOptions.RemoveEmptyEntries);
        if (selector == "@self") return Json(new { entry = Shown(about) });

        var friends = Members.Where(member => about.Friends.Contains(member.Id)
            && (person == null || member.Id == person)).ToList();
        int start = int.TryParse(query["startIndex"], out int first) ? Math.Max(first, 0) : 0;
        int count = int.TryParse(query["count"], out int most) ? Math.Max(most, 0) : friends.Count;
        return Json(new { entry = friends.Skip(start).Take(count).Select(Shown), totalResults = friends.Count,
            itemsPerPage = count, startIndex = start });

        Dictionary<string, object> Shown(Member member) => member.Profile
            .Where(field => fields.Length == 0 || fields.Contains(field.Key)).ToDictionary();
    }

    (int, string) Send(string caller, string body)
    {
        if (Members.FirstOrDefault(member => member.Id == caller) is not { IsGuest: false })
            return (StatusCodes.Status405MethodNotAllowed, "{}");

        using var message = JsonDocument.Parse(body);
        string text = message.RootElement.GetProperty("body").GetString() ?? "";
        foreach (var recipient in message.RootElement.GetProperty("recipients").EnumerateArray())
            if (Members.FirstOrDefault(member => member.Id == recipient.GetString()) is { } to)
                lock (m_gate) to.Inbox.Add(text);
        return (StatusCodes.Status200OK, "{}");
    }

    /// <summary>Posts to servers on this machine only: nobody gets further from here.</summary>
    async Task<(int, string)> Relay(string body)
    {
        var form = body.Split('&').Select(static field => field.Split('=', 2))
            .ToDictionary(static field => field[0], static field => Uri.UnescapeDataString(field[^1]));
        if (!IsValid(form.GetValueOrDefault("st", "")))
            return (StatusCodes.Status400BadRequest, "INVALID_SECURITY_TOKEN");
        if (!Uri.TryCreate(form.GetValueOrDefault("url"), UriKind.Absolute, out var url) || !url.IsLoopback)
            return (StatusCodes.Status400BadRequest, "url");

        using var reply = await Outside.PostAsync(url, new StringContent(form["postData"], null, form["headers"]));
        string result = JsonSerializer.Serialize(new Dictionary<string, object>
        {
            [url.ToString()] = new { rc = (int)reply.StatusCode, body = await reply.Content.ReadAsStringAsync(),
                headers = new { } },
        });
        return (StatusCodes.Status200OK, $"throw 1; < guard >{result}");
    }

    string NewSecurityToken()
    {
        string token = RandomText.Secret();
        lock (m_gate) m_securityTokens[token] = clock.GetUtcNow();
        return token;
    }

    bool IsValid(string token)
    {
        lock (m_gate)
            return m_securityTokens.TryGetValue(token, out var issued) && clock.GetUtcNow() - issued < TokenLife;
    }

    static (int, string) Json(object reply) => (StatusCodes.Status200OK, JsonSerializer.Serialize(reply));
}
