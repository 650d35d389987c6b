using System.Net;
using System.Text;
using kvo.engine.web;
using WebRequest = kvo.engine.web.WebRequest;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>
/// Sends signed requests and commands to the platform. Nothing is sent before somebody subscribes, and each
/// subscription sends again. Replies arrive on any thread.
/// </summary>
public static class CoreApi
{
    /// <summary>The address for commands. The publisher of the game sets both.</summary>
    public static string Endpoint { get; set; } = "";

    public static string EndpointSandbox { get; set; } = "";

    public static Observable<RawResult> RawRequestAsObservable(string method, string url, Pairs? queryParams,
        Pairs? headers, byte[]? body, OAuthKind oauthKind, OAuthParams oauthParams,
        Pairs? additionalOAuthHeaderParams) =>
        Observable.Create<RawResult>(async (observer, cancellation) =>
        {
            // Simulated time stands still until the subscriber has got the reply.
            var game = GameHost.Current?.Thread;
            game?.BeginWork();
            try
            {
                var request = Request(method, url, queryParams, headers, body, oauthKind, oauthParams,
                    additionalOAuthHeaderParams);
                observer.OnNext(Result(await request.SendFromAnywhere(cancellation).ConfigureAwait(false)));
                observer.OnCompleted();
            }
            catch (OperationCanceledException) when (cancellation.IsCancellationRequested) { }
            catch (Exception error) { observer.OnCompleted(R3.Result.Failure(error)); }
            finally { game?.EndWork(); }
        });

    public static Observable<T> PostCommandAsObservable<T>(string command,
        IEnumerable<KeyValuePair<string, object?>> commandParams, bool isSandbox, string? consumerKey,
        string? consumerSecret) where T : class
    {
        var body = new OrderedDictionary<string, object?>
        {
            ["command"] = command,
            ["params"] = new OrderedDictionary<string, object?>(commandParams),
        };
        return Post<T>(isSandbox ? EndpointSandbox : Endpoint, "application/json", JsonTree.Write(body), consumerKey,
            consumerSecret);
    }

    public static Observable<ConfigGetResult> GetConfigAsObservable(bool isSandbox, string? consumerKey,
        string? consumerSecret) =>
        PostCommandAsObservable<ConfigGetResult>("config/get", [], isSandbox, consumerKey, consumerSecret);

    public static Observable<UserCheckResult> CheckUserAsObservable(string? secondaryId, bool isSandbox,
        string? consumerKey, string? consumerSecret) =>
        PostCommandAsObservable<UserCheckResult>("user/check", [new("secondary_id", secondaryId)], isSandbox,
            consumerKey, consumerSecret);

    public static Observable<UserCheckResult> UserTokenAsObservable(string? secondaryId, string? appId, bool isSandbox,
        string? consumerKey, string? consumerSecret) =>
        PostCommandAsObservable<UserCheckResult>("user/token",
            [new("secondary_id", secondaryId), new("app_id", appId)], isSandbox, consumerKey, consumerSecret);

    /// <summary>Logs in with a password, which only the sandbox allows.</summary>
    public static Observable<AuthLoginResult> LoginAsObservable(string userId, string password, bool isRestricted,
        string? consumerKey, string? consumerSecret)
    {
        if (!SdkPlugin.settings.IsSandbox())
            throw new InvalidOperationException("this method can be called in only sandbox mode");

        string login = JsonTree.Write(new OrderedDictionary<string, object?>
        {
            ["loginId"] = userId,
            ["password"] = password,
            ["regionStatus"] = "1",
            ["isRestricted"] = isRestricted ? "1" : "0",
            ["remoteAddress"] = "",
            ["loginKind"] = "portal",
            ["httpAcceptLanguage"] = "ja",
        });
        return Post<AuthLoginResult>(EndpointSandbox, "application/x-www-form-urlencoded",
            $"message=Auth.Login&appid=&params={NetUtility.EscapeUriDataString(login)}", consumerKey, consumerSecret);
    }

    static Observable<T> Post<T>(string url, string contentType, string body, string? consumerKey,
        string? consumerSecret) where T : class =>
        RawRequestAsObservable("POST", url, null, [new("Content-Type", contentType)], Encoding.UTF8.GetBytes(body),
            OAuthKind.TwoLegged, new OAuthParams(consumerKey, consumerSecret, new AccessToken()), null)
            .Select(static reply => JsonMapperSettings.Mapper.Read<T>(Encoding.UTF8.GetString(reply.body))!)
            .OnErrorResumeAsFailure();

    static WebRequest Request(string method, string url, Pairs? query, Pairs? headers, byte[]? body, OAuthKind kind,
        OAuthParams with, Pairs? additional)
    {
        var address = new UriBuilder(url);
        // Tokens and passwords are sent this way, so the connection has to be encrypted.
        if (address.Scheme != Uri.UriSchemeHttps && !(address.Scheme == Uri.UriSchemeHttp && address.Uri.IsLoopback))
            throw new ArgumentException($"{address.Host} must be asked by https.");
        if (query != null) address.Query = QueryParameterBuilder.ToQueryString(query);

        var request = new WebRequest(method, address.Uri.AbsoluteUri) { Body = body };
        if (kind != OAuthKind.None)
        {
            string line = OAuthUtils.CreateAuthorizationHeader(kind, with, method,
                address.Uri.GetLeftPart(UriPartial.Path), query, additional);
            int colon = line.IndexOf(':');
            request.Header(line[..colon], line[(colon + 2)..]);
        }
        foreach (var (name, value) in headers ?? []) request.Header(name, value ?? "");
        return request;
    }

    static RawResult Result(WebReply reply) => reply.Failure switch
    {
        WebFailure.None => new RawResult(reply.Status, reply.Body),
        WebFailure.Status => throw new HttpException(reply),
        WebFailure.Body => throw new WebException(reply.Error, WebExceptionStatus.ReceiveFailure),
        _ => throw new WebException(reply.Error, WebExceptionStatus.ConnectFailure),
    };
}
