namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

/// <summary>
/// The operations of <see cref="RestApi"/> by their purpose. They wait for a reply only for some time, and some are
/// tried again. <see cref="Request"/> uses the player's name, <see cref="Batch"/> the game's.
/// </summary>
public static partial class RestApiHelper
{
    public static int retryCount { get; set; } = 3;
    public static double timeoutSeconds { get; set; } = 15.0;

    public static Observable<RestApiResult<Person>> GetProfile(string guid, PeopleQueryParameterBuilder? builder,
        OAuthKind oauthKind) =>
        RestApi.GetPeopleAsObservable(guid, RestApi.Selector.Self, null, builder?.Build(), oauthKind).Patient();

    public static Observable<RestApiResult<Person>> GetFriends(string guid, PeopleQueryParameterBuilder? builder,
        OAuthKind oauthKind) => GetFriend(guid, null, builder, oauthKind);

    public static Observable<RestApiResult<Person>> GetFriend(string guid, string? pid,
        PeopleQueryParameterBuilder? builder, OAuthKind oauthKind) =>
        RestApi.GetPeopleAsObservable(guid, RestApi.Selector.Friends, pid, builder?.Build(), oauthKind).Patient();

    public static Observable<RestApiResult<Person>> GetMyProfile(PeopleQueryParameterBuilder? builder,
        OAuthKind oauthKind) => GetProfile(RestApi.Guid.Me, builder, oauthKind);

    public static Observable<RestApiResult<Person>> GetMyFriends(PeopleQueryParameterBuilder? builder,
        OAuthKind oauthKind) => GetFriends(RestApi.Guid.Me, builder, oauthKind);

    public static Observable<RestApiResult<Person>> GetMyFriend(string pid, PeopleQueryParameterBuilder? builder,
        OAuthKind oauthKind) => GetFriend(RestApi.Guid.Me, pid, builder, oauthKind);

    public static Observable<RestApiResult<object>> PostActivity(Activity activity, OAuthKind oauthKind) =>
        RestApi.PostActivityAsObservable(RestApi.Guid.Me, RestApi.Selector.Self, RestApi.AppId.App, null, activity,
            oauthKind).Patient(countsTwice: true);

    public static Observable<RestApiResult<object>> PostMessage(Message message, OAuthKind oauthKind) =>
        RestApi.PostMessageAsObservable(RestApi.Guid.Me, RestApi.MsgCollId.Outbox, null, message, oauthKind)
            .Patient(countsTwice: true);

    public static Observable<RestApiResult<UserText>> GetInspection(IReadOnlyCollection<string> textIds,
        InspectionQueryParameterBuilder? builder, OAuthKind oauthKind) =>
        RestApi.GetInspectionAsObservable(RestApi.AppId.App, Joined(textIds), builder?.Build(), oauthKind).Patient();

    public static Observable<RestApiResult<object>> PutInspection(string textId, string text, OAuthKind oauthKind) =>
        RestApi.PutInspectionAsObservable(RestApi.AppId.App, textId, null, BodyOf(text), oauthKind).Patient();

    public static Observable<RestApiResult<UserText>> PostInspection(string text,
        InspectionQueryParameterBuilder? builder, OAuthKind oauthKind) =>
        RestApi.PostInspectionAsObservable(RestApi.AppId.App, null, builder?.Build(), BodyOf(text), oauthKind)
            .Patient(countsTwice: true);

    public static Observable<RestApiResult<object>> DeleteInspection(string textId, OAuthKind oauthKind) =>
        RestApi.DeleteInspectionAsObservable(RestApi.AppId.App, textId, null, oauthKind).Patient();

    public static Observable<RestApiResult<object>> DeleteInspection(IReadOnlyCollection<string> textIds,
        OAuthKind oauthKind) => DeleteInspection(Joined(textIds), oauthKind);

    public static Observable<RestApiResult<Blocklist>> GetBlocklist(
        string guid, BlocklistQueryParameterBuilder? builder,
        OAuthKind oauthKind) =>
        RestApi.GetBlocklistAsObservable(guid, RestApi.Selector.All, null, builder?.Build(), oauthKind).Patient();

    public static Observable<RestApiResult<bool>> ExistsInBlocklist(string guid, string pid, OAuthKind oauthKind) =>
        RestApi.GetBlocklistAsObservable(guid, RestApi.Selector.All, pid, null, oauthKind).Patient()
            .Select(result => result.Convert(_ => result.GetFirstEntry()?.blocklistId == pid));

    public static Observable<RestApiResult<Blocklist>> GetMyBlocklist(BlocklistQueryParameterBuilder? builder,
        OAuthKind oauthKind) => GetBlocklist(RestApi.Guid.Me, builder, oauthKind);

    public static Observable<RestApiResult<bool>> ExistsInMyBlocklist(string pid, OAuthKind oauthKind) =>
        ExistsInBlocklist(RestApi.Guid.Me, pid, oauthKind);

    public static Observable<RestApiResult<Thumbnail>> GetThumbnail(IReadOnlyCollection<string> pids,
        ThumbnailQueryParameterBuilder? builder, OAuthKind oauthKind) =>
        RestApi.GetThumbnailAsObservable(RestApi.AppId.App, string.Join(',', pids), builder?.Build(), oauthKind)
            .Patient();

    public static Observable<MakeRequestResult> PostMakeRequest(string callbackUrl, Pairs postData,
        OAuthKind oauthKind) => PostMakeRequest("", callbackUrl, postData, oauthKind);

    public static Observable<MakeRequestResult> PostMakeRequest(string? name, string callbackUrl, Pairs postData,
        OAuthKind oauthKind) =>
        RestApi.PostMakeRequestAsObservable(name, callbackUrl, postData, null, oauthKind).Patient(countsTwice: true);

    static string Joined(IReadOnlyCollection<string> textIds)
    {
        ArgumentNullException.ThrowIfNull(textIds);
        if (textIds.Count == 0) throw new ArgumentException("textIds.Count must be > 0");
        return string.Join(',', textIds);
    }

    static Dictionary<string, string> BodyOf(string text)
    {
        if (string.IsNullOrEmpty(text)) throw new ArgumentException("text must not be Null or Empty");
        return new() { ["data"] = text };
    }
}
