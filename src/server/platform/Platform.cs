/*
 * Answers the requests below the platform's folder for a few fixed members whose secrets are made
 * in memory. SettingsFor gives a game the addresses, keys and tokens it needs, and the game signs
 * its calls with them. Handle serves pages and pictures to anyone; for other paths Caller checks
 * the signature first, and then Answer chooses between login, commands, SocialApi and the relay.
 * Security tokens are a second kind of pass: settings and the user commands hand them out, and
 * Relay demands one.
 */
using System.Net;
using System.Text.Json;
using kvo.server.accounts;
using kvo.server.hosting;
using Microsoft.AspNetCore.Http;

namespace kvo.server.platform;

/// <summary>
/// Simulates the publisher's platform, to try the game's side of it: it recognises members, and has the commands and
/// the relay to the game's own servers. What members share is in <see cref="SocialApi"/>. To use it, set <see
/// cref="ServerOptions.Platform"/>.
/// </summary>
public sealed class Platform
{
    /// <summary>
    /// The slash at each end matters: SettingsFor cuts off the first one and appends names directly
    /// after the last.
    /// </summary>
    internal const string Folder = "/platform/";
    internal const string PictureFolder = "pictures/";

    static readonly TimeSpan TokenLife = TimeSpan.FromMinutes(30);
    /// <summary>
    /// Applies in both directions, so a call stamped 5 minutes ahead stays fresh until 10 minutes
    /// after it arrives. SeenNonces remembers for just those 10 minutes; a longer time here needs a
    /// longer memory there.
    /// </summary>
    static readonly TimeSpan LongestWay = TimeSpan.FromMinutes(5);
    /// <summary>
    /// Redirects are off because Relay checks just the first address, and a redirect could lead
    /// from this machine to another. Without a proxy the request goes straight to the checked
    /// address.
    /// </summary>
    static readonly HttpClient Outside = new(new SocketsHttpHandler { AllowAutoRedirect = false, UseProxy = false });

    static readonly string[] Pages = ["Profile", "Support", "Inquiry", "Settings", "Invite", "GameStore", "MyGames",
        "Information", "Community", "TermsOfService", "Upgrade", "Game/7"];

    readonly string m_gameId;
    readonly TimeProvider m_clock;
    readonly SocialApi m_social;
    /// <summary>
    /// Guards m_securityTokens, as requests may run at the same time. The nonces have a lock of
    /// their own.
    /// </summary>
    readonly Lock m_gate = new();
    readonly SeenNonces m_nonces = new();
    readonly Dictionary<string, DateTimeOffset> m_securityTokens = [];

    /// <summary>
    /// Members is filled by its initialiser before this body runs, so SocialApi gets the complete
    /// list.
    /// </summary>
    public Platform(string gameId, TimeProvider clock)
    {
        (m_gameId, m_clock) = (gameId, clock);
        m_social = new SocialApi(Members, gameId, clock);
    }

    public string ConsumerKey { get; } = RandomText.Secret();
    public string ConsumerSecret { get; } = RandomText.Secret();

    /// <summary>
    /// The members cover different relations: 1001 is a friend of both others, who are not friends
    /// of each other, 1001 ignores 1003, and 1003 is a guest.
    /// </summary>
    public IReadOnlyList<Member> Members { get; } =
    [
        new("1001", "ともしび", "2", "1002", "1003") { Ignored = { "1003" } },
        new("1002", "よあけ", "2", "1001"),
        new("1003", "まれびと", "1", "1001"),
    ];

    /// <summary>The settings file with which a game connects as that member.</summary>
    public string SettingsFor(Member member, Uri server)
    {
        string root = $"{server}{Folder[1..]}";
        return JsonSerializer.Serialize(new
        {
            endpoint = root + "command/",
            endpointSandbox = root + "command/sandbox/",
            relay = root + "relay/request",
            relaySandbox = root + "relay/request",
            settings = new
            {
                appId = m_gameId, gameName = m_gameId, developmentMode = "sandbox", environment = "dev",
                consumerKey = ConsumerKey, consumerSecret = ConsumerSecret
            },
            loginInfo = new
            {
                userId = member.Id,
                secondaryId = member.SecondaryId,
                accessToken = new { token = member.Token, tokenSecret = member.TokenSecret },
                securityToken = new { token = NewSecurityToken(), dateTime = m_clock.GetUtcNow().ToString("O") },
            },
            socialApiInfo = new
            {
                restricted = false, scheme = server.Scheme, host = server.Authority,
                endpoint = Folder + "social"
            },
            communityInfo = new { available = true, title = "ひろば" },
            pages = Pages.ToDictionary(static page => page, page => $"{root}pages/{page}"),
            games = new[] { new { appId = "7", title = "よあけの灯台", isNew = true } },
        });
    }

    internal async Task Handle(HttpContext http, string path)
    {
        // Splitting at the first slash only keeps names such as "Game/7" whole. The name comes
        // from the request, so it is encoded before it goes into the HTML.
        if (path.Split('/', 2) is ["pages", var page])
        {
            http.Response.ContentType = "text/html; charset=utf-8";
            await http.Response.WriteAsync($"<title>{m_gameId}</title><h1>{WebUtility.HtmlEncode(page)}</h1>");
            return;
        }
        // Pictures need no signature either. If Draw returns null, the request goes on to the
        // signature check like any other path.
        if (path.StartsWith(PictureFolder, StringComparison.Ordinal)
            && m_social.Draw(path[PictureFolder.Length..].Split('/')) is { } picture)
        {
            http.Response.ContentType = "image/svg+xml";
            await http.Response.WriteAsync(picture);
            return;
        }
        // Null means that the signature was refused. The game itself may call without naming a
        // member; its caller is then an empty text, which still gets an answer.
        var (status, reply) = Caller(http.Request) is { } caller
            ? await Answer(http.Request, caller, path.Split('/', StringSplitOptions.RemoveEmptyEntries))
            : (StatusCodes.Status401Unauthorized, "{}");
        http.Response.StatusCode = status;
        await http.Response.WriteAsync(reply);
    }

    async Task<(int, string)> Answer(HttpRequest request, string caller, string[] path)
    {
        using var reader = new StreamReader(request.Body);
        string body = await reader.ReadToEndAsync();
        try
        {
            // The order counts: a form sent to the sandbox is a login, while other content sent
            // there falls through to the next case and is read as a command in JSON.
            return path switch
            {
                ["command", "sandbox"] when request.HasFormContentType => LogIn(ReadForm(body)),
                ["command", ..] => Command(body),
                ["social", .. var steps] => m_social.Answer(request, caller, steps, body),
                ["relay", "request"] => await Relay(ReadForm(body)),
                _ => (StatusCodes.Status404NotFound, "{}"),
            };
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException
            or ArgumentException)
        {
            // The methods above don't check for missing fields themselves. A missing JSON property
            // or form field, a value of the wrong kind or a repeated form field throws, and ends
            // here as a bad request.
            return (StatusCodes.Status400BadRequest, error.Message);
        }
    }

    /// <summary>Who sends the request: a member, or the game itself, which may name a member.</summary>
    /// <returns>Null when the signature is wrong, too old or was used before.</returns>
    string? Caller(HttpRequest request)
    {
        if (SignedCall.Read(request) is not { } call || call["oauth_consumer_key"] != ConsumerKey) return null;

        // A token that belongs to no member is refused. A call without a token comes from the game
        // itself and is checked with the consumer secret alone.
        var member = Members.FirstOrDefault(member => member.Token == call["oauth_token"]);
        if (member == null && call["oauth_token"] != ""
            || !call.IsSignedWith(ConsumerSecret, member?.TokenSecret ?? ""))
            return null;

        var now = m_clock.GetUtcNow();
        bool isFresh = long.TryParse(call["oauth_timestamp"], out long sent)
            && Math.Abs(now.ToUnixTimeSeconds() - sent) <= LongestWay.TotalSeconds;
        // The nonce comes last, so that a call with a wrong signature or an old timestamp can't
        // use up the nonce of a good one. With the clock at 1000, a call stamped 700 is still
        // fresh and one stamped 699 is not.
        return isFresh && m_nonces.Add(call["oauth_nonce"], now) ? member?.Id ?? call["requestor_id"] : null;
    }

    (int, string) Command(string body)
    {
        // "params" is read before the command is known, so even "config/get" must send it.
        using var json = JsonDocument.Parse(body);
        var values = json.RootElement.GetProperty("params");
        switch (json.RootElement.GetProperty("command").GetString())
        {
            case "config/get":
                return Json(new { code = "OK", result = new { site = m_gameId, maintenance = new { flag = 0 } } });

            // Both commands give the same answer, with a new security token each time.
            case "user/check" or "user/token":
                string? id = values.GetProperty("secondary_id").GetString();
                return Members.FirstOrDefault(member => member.SecondaryId == id) is { } found
                    ? Json(new
                    {
                        code = "OK", result = new
                        {
                            user_id = found.Id, oauth_token = found.Token,
                            oauth_token_secret = found.TokenSecret, st = NewSecurityToken()
                        }
                    })
                    : (StatusCodes.Status404NotFound, "{}");

            default: return (StatusCodes.Status400BadRequest, "{}");
        }
    }

    /// <summary>Checks a member's password, and returns the id with which "user/token" finds the member.</summary>
    (int, string) LogIn(Dictionary<string, string> form)
    {
        // The field "params" is itself JSON inside the form. A wrong name or password is reported
        // as error 1 with status 200, not as an HTTP error.
        using var login = JsonDocument.Parse(form["params"]);
        string? id = login.RootElement.GetProperty("loginId").GetString();
        string? password = login.RootElement.GetProperty("password").GetString();
        return form["message"] == "Auth.Login"
            && Members.FirstOrDefault(member => member.Id == id && member.Password == password) is { } found
                ? Json(new
                {
                    error = 0, data = new
                    {
                        memberId = found.Id, uniqueId = found.Id,
                        secureId = found.SecondaryId, grade = found.Grade
                    }
                })
                : Json(new { error = 1 });
    }

    /// <summary>Posts to servers on this machine only, so that nobody can reach others through it.</summary>
    async Task<(int, string)> Relay(Dictionary<string, string> form)
    {
        if (!IsValid(form.GetValueOrDefault("st", "")))
            return (StatusCodes.Status400BadRequest, "INVALID_SECURITY_TOKEN");
        if (!Uri.TryCreate(form.GetValueOrDefault("url"), UriKind.Absolute, out var url) || !url.IsLoopback)
            return (StatusCodes.Status400BadRequest, "url");

        // The field "headers" is used as the media type of the content, so it must be one, such as
        // application/json.
        using var reply = await Outside.PostAsync(url, new StringContent(form["postData"], null, form["headers"]));
        string result = JsonSerializer.Serialize(new Dictionary<string, object>
        {
            [url.ToString()] = new
            {
                rc = (int)reply.StatusCode, body = await reply.Content.ReadAsStringAsync(),
                headers = new { }
            },
        });
        // The HTTP status is 200 even if the other server failed; its own status is in "rc". The
        // words in front make the reply invalid as JSON, so the client has to cut them off before
        // parsing.
        return (StatusCodes.Status200OK, $"throw 1; < guard >{result}");
    }

    string NewSecurityToken()
    {
        string token = RandomText.Secret();
        lock (m_gate) m_securityTokens[token] = m_clock.GetUtcNow();
        return token;
    }

    /// <summary>
    /// A token may be used many times until it is 30 minutes old. An unknown one is invalid.
    /// </summary>
    bool IsValid(string token)
    {
        lock (m_gate)
            return m_securityTokens.TryGetValue(token, out var issued) && m_clock.GetUtcNow() - issued < TokenLife;
    }

    /// <summary>
    /// Only the first "=" separates name and value, so "a=b=c" gives a the value "b=c". A name that
    /// occurs twice throws an ArgumentException, which Answer turns into a bad request.
    /// </summary>
    static Dictionary<string, string> ReadForm(string body) => body.Split('&')
        .Select(static field => field.Split('=', 2))
        .ToDictionary(static field => field[0], static field => Uri.UnescapeDataString(field[^1]));

    static (int, string) Json(object reply) => (StatusCodes.Status200OK, JsonSerializer.Serialize(reply));
}
