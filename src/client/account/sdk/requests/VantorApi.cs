namespace Vantor.Sdk.Api;

/// <summary>Creates requests that are filled and sent as objects.</summary>
public class VantorApi
{
    /// <summary>In milliseconds. Every new request uses it.</summary>
    public static int DefaultTimeout { get; set; } = 30000;

    public Dictionary<string, string> AdditionalParameters { get; } = [];

    /// <summary>With 3, requests are signed in the player's name, with anything else in the game's name.</summary>
    public virtual int AuthLegged => 3;

    internal VantorPeopleRequest People(string guid, string selector, string? pid = null) =>
        new(this) { Guid = guid, Selector = selector, Pid = pid };

    internal VantorBlocklistRequest Blocklist(string guid, string? pid = null) => new(this) { Guid = guid, Pid = pid };

    internal VantorBlocklistRequest Blocklist(string guid, int startIndex, int count)
    {
        var request = Blocklist(guid);
        (request.StartIndex, request.Count) = (startIndex, count);
        return request;
    }

    public VantorInspectionRequest RequestUserText(string userTextId) => new(this) { TextId = userTextId };

    public VantorThumbnailRequest RequestThumbnail(string pid, ThumbnailSize size, bool isFitSmall) =>
        new(this) { Pid = { pid }, Size = size, IsFitSmall = isFitSmall };

    public VantorMessageRequest PostMessage(string title, string body, List<string> recipients, List<VantorUrl> urls) =>
        new(this)
        {
            Method = "POST",
            Message = new VantorMessage { Title = title, Body = body, Recipients = recipients, Urls = urls },
        };
}

/// <summary>Sends requests in the player's name.</summary>
public sealed class VantorRequestApi : VantorApi
{
    public VantorRequestApi() => AdditionalParameters["requestor_id"] = Vantor.Settings.UserId ?? "";

    public VantorPeopleRequest RequestPerson(string pid) => People(RestApi.Guid.Me, RestApi.Selector.Friends, pid);
    public VantorPeopleRequest RequestProfile() => People(RestApi.Guid.Me, RestApi.Selector.Self);
    public VantorPeopleRequest RequestFriends() => People(RestApi.Guid.Me, RestApi.Selector.Friends);

    public VantorActivityRequest PostActivity(string title, string url, string mobileUrl, string touchUrl) =>
        PostActivity(new VantorActivity { Title = title, Url = url, MobileUrl = mobileUrl, TouchUrl = touchUrl });

    public VantorActivityRequest PostActivity(VantorActivity activity) =>
        new(this) { Method = "POST", Activity = activity, AppId = Vantor.Settings.AppId };

    public VantorBlocklistRequest RequestBlocklist(int startIndex, int count) =>
        Blocklist(RestApi.Guid.Me, startIndex, count);

    public VantorBlocklistRequest RequestBlocklist(string pid, int startIndex, int count) =>
        Blocklist(pid, startIndex, count);

    public VantorBlocklistRequest CheckIgnoredUser(string target) => Blocklist(RestApi.Guid.Me, target);

    public VantorInspectionRequest UpdateUserText(string userTextId, string data) =>
        new(this) { Method = "PUT", TextId = userTextId, Text = data };

    public VantorInspectionRequest PostUserText(string data) => new(this) { Method = "POST", Text = data };
    public VantorInspectionRequest DeleteUserText(string userTextId) =>
        new(this) { Method = "DELETE", TextId = userTextId };

    public VantorMakeRequest PostMakeRequest(string callBackUrl, Dictionary<string, string?> postData) =>
        new(this) { Method = "POST", CallbackUrl = callBackUrl, PostData = postData };
}

/// <summary>Sends requests in the game's name. They name the player by id.</summary>
public sealed class VantorBatchApi : VantorApi
{
    public override int AuthLegged => 2;

    public VantorPeopleRequest RequestPerson(string userId) => People(userId, RestApi.Selector.Self);
    public VantorPeopleRequest RequestFriends(string userId) => People(userId, RestApi.Selector.Friends);

    public VantorBlocklistRequest RequestBlocklist(string userId, int startIndex, int count) =>
        Blocklist(userId, startIndex, count);

    public VantorBlocklistRequest CheckIgnoredUserBy(string userId, string target) => Blocklist(userId, target);
}
