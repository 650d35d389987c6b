namespace Vantor.Sdk;

using Pairs = IEnumerable<KeyValuePair<string, string?>>;

public static partial class RestApiHelper
{
    /// <summary>Operations in the player's name.</summary>
    public static class Request
    {
        public const OAuthKind OAuthKind = Sdk.OAuthKind.ThreeLegged;

        public static Observable<RestApiResult<Person>> GetProfile(string guid, PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetProfile(guid, builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetFriends(string guid, PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetFriends(guid, builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetFriend(string guid, string pid,
            PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetFriend(guid, pid, builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetMyProfile(PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetMyProfile(builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetMyFriends(PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetMyFriends(builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetMyFriend(string pid, PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetMyFriend(pid, builder, OAuthKind);

        public static Observable<RestApiResult<object>> PostActivity(Activity activity) =>
            RestApiHelper.PostActivity(activity, OAuthKind);

        public static Observable<RestApiResult<object>> PostMessage(Message message) =>
            RestApiHelper.PostMessage(message, OAuthKind);

        public static Observable<RestApiResult<UserText>> GetInspection(IReadOnlyCollection<string> textIds,
            InspectionQueryParameterBuilder? builder = null) =>
            RestApiHelper.GetInspection(textIds, builder, OAuthKind);

        public static Observable<RestApiResult<object>> PutInspection(string textId, string text) =>
            RestApiHelper.PutInspection(textId, text, OAuthKind);

        public static Observable<RestApiResult<UserText>> PostInspection(string text,
            InspectionQueryParameterBuilder? builder) =>
            RestApiHelper.PostInspection(text, builder, OAuthKind);

        public static Observable<RestApiResult<object>> DeleteInspection(string textId) =>
            RestApiHelper.DeleteInspection(textId, OAuthKind);

        public static Observable<RestApiResult<object>> DeleteInspection(IReadOnlyCollection<string> textIds) =>
            RestApiHelper.DeleteInspection(textIds, OAuthKind);

        public static Observable<RestApiResult<Blocklist>> GetBlocklist(string guid,
            BlocklistQueryParameterBuilder? builder) =>
            RestApiHelper.GetBlocklist(guid, builder, OAuthKind);

        public static Observable<RestApiResult<bool>> ExistsInBlocklist(string guid, string pid) =>
            RestApiHelper.ExistsInBlocklist(guid, pid, OAuthKind);

        public static Observable<RestApiResult<Blocklist>> GetMyBlocklist(BlocklistQueryParameterBuilder? builder) =>
            RestApiHelper.GetMyBlocklist(builder, OAuthKind);

        public static Observable<RestApiResult<bool>> ExistsInMyBlocklist(string pid) =>
            RestApiHelper.ExistsInMyBlocklist(pid, OAuthKind);

        public static Observable<RestApiResult<Thumbnail>> GetThumbnail(IReadOnlyCollection<string> pids,
            ThumbnailQueryParameterBuilder? builder = null) =>
            RestApiHelper.GetThumbnail(pids, builder, OAuthKind);
    }

    /// <summary>Operations in the game's name.</summary>
    public static class Batch
    {
        public const OAuthKind OAuthKind = Sdk.OAuthKind.TwoLegged;

        public static Observable<RestApiResult<Person>> GetProfile(string guid, PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetProfile(guid, builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetFriends(string guid, PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetFriends(guid, builder, OAuthKind);

        public static Observable<RestApiResult<Person>> GetFriend(string guid, string pid,
            PeopleQueryParameterBuilder? builder) =>
            RestApiHelper.GetFriend(guid, pid, builder, OAuthKind);

        public static Observable<RestApiResult<object>> PostMessage(Message message) =>
            RestApiHelper.PostMessage(message, OAuthKind);

        public static Observable<RestApiResult<UserText>> GetInspection(IReadOnlyCollection<string> textIds,
            InspectionQueryParameterBuilder? builder = null) =>
            RestApiHelper.GetInspection(textIds, builder, OAuthKind);

        public static Observable<RestApiResult<Blocklist>> GetBlocklist(string guid,
            BlocklistQueryParameterBuilder? builder) =>
            RestApiHelper.GetBlocklist(guid, builder, OAuthKind);

        public static Observable<RestApiResult<bool>> ExistsInBlocklist(string guid, string pid) =>
            RestApiHelper.ExistsInBlocklist(guid, pid, OAuthKind);

        public static Observable<RestApiResult<Thumbnail>> GetThumbnail(IReadOnlyCollection<string> pids,
            ThumbnailQueryParameterBuilder? builder = null) =>
            RestApiHelper.GetThumbnail(pids, builder, OAuthKind);

        public static Observable<MakeRequestResult> PostMakeRequest(string callbackUrl, Pairs postData) =>
            RestApiHelper.PostMakeRequest(callbackUrl, postData, OAuthKind);

        public static Observable<MakeRequestResult> PostMakeRequest(string? name, string callbackUrl, Pairs postData) =>
            RestApiHelper.PostMakeRequest(name, callbackUrl, postData, OAuthKind);
    }
}
