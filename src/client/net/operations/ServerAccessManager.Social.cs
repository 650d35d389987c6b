using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Other players.</summary>
public sealed partial class ServerAccessManager
{
    const int FriendsPageSize = 25;

    public Routine? GetRentalUnits(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSelectRentalUnitsRequest(0), static (ResponseDataBase result, SelectRentalUnitsResponse200Data data) =>
            result.friendState = Needed(data.rental_units).ToFriendState(Needed(data.rental_owners), Needed(data.owner_texts)), onSuccess, onError);

    public Routine? GetFollowFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowListRequest(FriendsPageSize), static (ResponseDataBase result, GetSocialFollowListResponse200Data data) =>
            FillFriends(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetFollowFriendsByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowListContinueRequest(sequenceToken), static (ResponseDataBase result, GetSocialFollowListContinueResponse200Data data) =>
            FillFriends(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetFollowerFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowerListRequest(FriendsPageSize), static (ResponseDataBase result, GetSocialFollowerListResponse200Data data) =>
            FillFriends(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? GetFollowerFriendsByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowerListContinueRequest(sequenceToken), static (ResponseDataBase result, GetSocialFollowerListContinueResponse200Data data) =>
            FillFriends(result, data.items, data.sequence_token), onSuccess, onError);

    public Routine? FollowFriend(string playerCode, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoEntrySocialFollowRequest(playerCode), static (ResponseDataBase result, EntrySocialFollowResponse200Data data) =>
            result.friendState = new[] { Needed(data.latest_data) }.ToFriendState(isRecommended: false), onSuccess, onError);

    public Routine? UnfollowFriend(string playerCode, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoDeleteSocialFollowRequest(playerCode), onSuccess, onError);

    public Routine? GetRecommendedFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSelectRecommendedSocialPlayerRequest(0), static (ResponseDataBase result, SelectRecommendedSocialPlayerResponse200Data data) =>
            result.friendState = Needed(data.players).ToFriendState(isRecommended: true), onSuccess, onError);

    public Routine? SearchFriend(string playerCode, Action<FriendSearchResponseData>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSearchSocialPlayerByIdRequest(playerCode), static (FriendSearchResponseData result, SearchSocialPlayerByIdResponse200Data data) =>
            result.friend = data.found_data.ToFriend(isRecommended: false), onSuccess, onError);

    static void FillFriends(ResponseDataBase result, SocialPlayerInfo[]? items, string? sequenceToken)
    {
        result.friendState = Needed(items).ToFriendState(isRecommended: false);
        result.sequenceToken = sequenceToken;
    }
}
