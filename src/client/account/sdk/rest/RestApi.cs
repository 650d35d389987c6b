using System.Text;

namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>
/// The platform's people, messages and texts, with one operation for each resource. Wrong arguments are refused at the
/// call. Nothing is sent before somebody subscribes.
/// </summary>
public static partial class RestApi
{
    public static class Guid
    {
        public const string Me = "@me";
    }

    public static class Selector
    {
        public const string Self = "@self";
        public const string Friends = "@friends";
        public const string All = "@all";
    }

    public static class AppId
    {
        public const string App = "@app";
    }

    public static class MsgCollId
    {
        public const string Outbox = "@outbox";
    }

    public static Observable<RestApiResult<Person>> GetPeopleAsObservable(string? guid, string? selector, string? pid,
        Pairs? queryParams, OAuthKind oauthKind)
    {
        Need(guid, nameof(guid));
        Need(selector, nameof(selector));
        NeedSigned(oauthKind);
        return RequestAsObservable<Person>("GET", "people", [guid, selector, pid], queryParams, null,
            IsAboutPlayer(guid, oauthKind), oauthKind);
    }

    public static Observable<RestApiResult<object>> PostActivityAsObservable(string? guid, string? selector,
        string? appId, Pairs? queryParams, Activity activity, OAuthKind oauthKind)
    {
        NeedOwn(guid, selector, appId);
        ArgumentNullException.ThrowIfNull(activity);
        NeedPlayer(oauthKind);
        return RequestAsObservable<object>("POST", "activities", [guid, selector, appId], queryParams, activity, true,
            oauthKind);
    }

    public static Observable<RestApiResult<AppDataEntry>> GetAppDataAsObservable(string? guid, string? selector,
        string? appId, Pairs? queryParams, OAuthKind oauthKind) =>
        AppData<AppDataEntry>("GET", guid, selector, appId, queryParams, null, oauthKind);

    public static Observable<RestApiResult<object>> PutAppDataAsObservable(string? guid, string? selector,
        string? appId, Pairs? queryParams, AppDataEntry entry, OAuthKind oauthKind) =>
        AppData<object>("PUT", guid, selector, appId, queryParams, entry, oauthKind);

    public static Observable<RestApiResult<AppDataEntry>> PostAppDataAsObservable(string? guid, string? selector,
        string? appId, Pairs? queryParams, AppDataEntry entry, OAuthKind oauthKind) =>
        AppData<AppDataEntry>("POST", guid, selector, appId, queryParams, entry, oauthKind);

    public static Observable<RestApiResult<object>> DeleteAppDataAsObservable(string? guid, string? selector,
        string? appId, Pairs? queryParams, OAuthKind oauthKind) =>
        AppData<object>("DELETE", guid, selector, appId, queryParams, null, oauthKind);

    public static Observable<RestApiResult<object>> PostMessageAsObservable(string? guid, string? msgCollId,
        Pairs? queryParams, Message message, OAuthKind oauthKind)
    {
        NeedWord(guid, Guid.Me, nameof(guid));
        NeedWord(msgCollId, MsgCollId.Outbox, nameof(msgCollId));
        ArgumentNullException.ThrowIfNull(message);
        NeedSigned(oauthKind);
        return RequestAsObservable<object>("POST", "messages", [guid, msgCollId], queryParams, message, true,
            oauthKind);
    }

    public static Observable<RestApiResult<UserText>> GetInspectionAsObservable(string? appId, string? textId,
        Pairs? queryParams, OAuthKind oauthKind)
    {
        NeedWord(appId, AppId.App, nameof(appId));
        Need(textId, nameof(textId));
        NeedSigned(oauthKind);
        return RequestAsObservable<UserText>("GET", "inspection", [appId, textId], queryParams, null,
            oauthKind == OAuthKind.ThreeLegged, oauthKind);
    }

    public static Observable<RestApiResult<object>> PutInspectionAsObservable(string? appId, string? textId,
        Pairs? queryParams, object userText, OAuthKind oauthKind)
    {
        NeedWord(appId, AppId.App, nameof(appId));
        Need(textId, nameof(textId));
        ArgumentNullException.ThrowIfNull(userText);
        NeedPlayer(oauthKind);
        return RequestAsObservable<object>("PUT", "inspection", [appId, textId], queryParams, userText, true,
            oauthKind);
    }

    public static Observable<RestApiResult<UserText>> PostInspectionAsObservable(string? appId, string? textId,
        Pairs? queryParams, object userText, OAuthKind oauthKind)
    {
        NeedWord(appId, AppId.App, nameof(appId));
        ArgumentNullException.ThrowIfNull(userText);
        NeedPlayer(oauthKind);
        return RequestAsObservable<UserText>("POST", "inspection", [appId, textId], queryParams, userText, true,
            oauthKind);
    }

    public static Observable<RestApiResult<object>> DeleteInspectionAsObservable(string? appId, string? textId,
        Pairs? queryParams, OAuthKind oauthKind)
    {
        NeedWord(appId, AppId.App, nameof(appId));
        NeedPlayer(oauthKind);
        return RequestAsObservable<object>("DELETE", "inspection", [appId, textId], queryParams, null, true,
            oauthKind);
    }

    public static Observable<RestApiResult<Blocklist>> GetBlocklistAsObservable(string? guid, string? selector,
        string? pid, Pairs? queryParams, OAuthKind oauthKind)
    {
        Need(guid, nameof(guid));
        NeedWord(selector, Selector.All, nameof(selector));
        NeedSigned(oauthKind);
        return RequestAsObservable<Blocklist>("GET", "blocklist", [guid, selector, pid], queryParams, null,
            IsAboutPlayer(guid, oauthKind), oauthKind);
    }

    public static Observable<RestApiResult<Thumbnail>> GetThumbnailAsObservable(string? appId, string? pid,
        Pairs? queryParams, OAuthKind oauthKind)
    {
        NeedWord(appId, AppId.App, nameof(appId));
        NeedSigned(oauthKind);
        return RequestAsObservable<Thumbnail>("GET", "thumbnail", [appId, pid], queryParams, null,
            oauthKind == OAuthKind.ThreeLegged, oauthKind);
    }

    static Observable<RestApiResult<T>> AppData<T>(string method, string? guid, string? selector, string? appId,
        Pairs? queryParams, AppDataEntry? entry, OAuthKind oauthKind)
    {
        NeedOwn(guid, selector, appId);
        if (method is "PUT" or "POST") ArgumentNullException.ThrowIfNull(entry);
        NeedPlayer(oauthKind);
        return RequestAsObservable<T>(method, "appdata", [guid, selector, appId], queryParams, entry, true, oauthKind);
    }

    static Observable<RestApiResult<T>> RequestAsObservable<T>(string method, string apiEndpoint,
        string?[] templateParams, Pairs? queryParams, object? body, bool namesPlayer, OAuthKind oauthKind)
    {
        var login = SdkPlugin.loginInfo;
        var address = SocialApiAddress();
        NetUtility.AppendSteps(address, [apiEndpoint, .. templateParams]);

        return CoreApi.RawRequestAsObservable(method, address.Uri.GetLeftPart(UriPartial.Path), queryParams,
                body == null ? null : [new("Content-Type", "application/json")],
                body == null ? null : Encoding.UTF8.GetBytes(JsonMapperSettings.Mapper.Write(body)), oauthKind,
                SignedWith(SdkPlugin.settings, login),
                namesPlayer && !string.IsNullOrEmpty(login.userId) ? [new("requestor_id", login.userId)] : null)
            .Catch<RawResult, HttpException>(static error => Observable.Throw<RawResult>(Refused(error)))
            .Select(static reply => RestApiResult<T>.Read(reply)).OnErrorResumeAsFailure();
    }

    /// <summary>The address of the social API, without a resource.</summary>
    internal static UriBuilder SocialApiAddress()
    {
        var place = SdkPlugin.socialApiPath;
        var address = new UriBuilder($"{place.scheme}://{place.host}");
        NetUtility.AppendEncodedPath(address, place.endpoint?.Trim('/'));
        return address;
    }

    internal static OAuthParams SignedWith(SdkSettings settings, LoginInfo login) =>
        new(settings.consumerKey, settings.consumerSecret, login.accessToken);

    /// <summary>If guests aren't allowed to do something, they are invited to become members.</summary>
    static Exception Refused(HttpException error)
    {
        if (error.result.statusCode != 405) return error;

        SdkPlugin.OpenUpgradeDialogForGuest();
        return new MethodNotAllowedException("method not allowed", error);
    }

    static bool IsAboutPlayer(string? guid, OAuthKind kind) => kind == OAuthKind.ThreeLegged || guid == Guid.Me;

    static void NeedOwn(string? guid, string? selector, string? appId)
    {
        NeedWord(guid, Guid.Me, nameof(guid));
        NeedWord(selector, Selector.Self, nameof(selector));
        NeedWord(appId, AppId.App, nameof(appId));
    }

    static void Need(string? value, string name)
    {
        if (string.IsNullOrEmpty(value)) throw new ArgumentException($"{name} must not be Null or Empty");
    }

    static void NeedWord(string? value, string word, string name)
    {
        if (value != word) throw new ArgumentException($"{name} must be {word}");
    }

    static void NeedSigned(OAuthKind oauthKind)
    {
        if (oauthKind == OAuthKind.None) throw new ArgumentException($"oauthKind must not be {OAuthKind.None}");
    }

    static void NeedPlayer(OAuthKind oauthKind) =>
        NeedWord(oauthKind.ToString(), nameof(OAuthKind.ThreeLegged), nameof(oauthKind));
}

/// <summary>The player isn't allowed to do this, usually as a guest.</summary>
public sealed class MethodNotAllowedException : Exception
{
    public MethodNotAllowedException() { }
    public MethodNotAllowedException(string message) : base(message) { }
    public MethodNotAllowedException(string message, Exception inner) : base(message, inner) { }
}
