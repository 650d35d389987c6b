/*
 * Sends the requests about other players: units to borrow, the follow and follower lists,
 * following and unfollowing, recommendations and search. The follow and follower lists are paged,
 * and FillFriends leaves both friendState and the sequenceToken that the ByToken method of the
 * same list needs. Players are converted with a flag that is true only for those from
 * GetRecommendedFriends.
 */
using kvo.api;
using ServerData;

namespace kvo.client.net;

/// <summary>Requests about other players. A reply without a list means that there are none.</summary>
public sealed partial class ServerAccessManager
{
    /// <summary>
    /// Counts for the first request of a list. The continue requests carry just the token.
    /// </summary>
    const int FriendsPageSize = 25;

    /// <summary>
    /// If rental_units is null, the whole call after the question mark is skipped, including its
    /// arguments, so owners and texts go through Needed only when there are units to match them
    /// with.
    /// </summary>
    public Routine? GetRentalUnits(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSelectRentalUnitsRequest(0), onSuccess, onError, static (result, data) =>
            result.friendState = data.rental_units?
                .ToFriendState(Needed(data.rental_owners), Needed(data.owner_texts)) ?? new FriendState());

    public Routine? GetFollowFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowListRequest(FriendsPageSize), onSuccess, onError,
            static (result, data) => FillFriends(result, data.items, data.sequence_token));

    public Routine? GetFollowFriendsByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowListContinueRequest(sequenceToken), onSuccess, onError, static (result, data) =>
            FillFriends(result, data.items, data.sequence_token));

    public Routine? GetFollowerFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowerListRequest(FriendsPageSize), onSuccess, onError,
            static (result, data) => FillFriends(result, data.items, data.sequence_token));

    public Routine? GetFollowerFriendsByToken(string sequenceToken, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoGetSocialFollowerListContinueRequest(sequenceToken), onSuccess, onError, static (result, data) =>
            FillFriends(result, data.items, data.sequence_token));

    /// <summary>
    /// The single player is wrapped in an array to use the same conversion as the lists. The
    /// friendState therefore describes this one player and cannot replace a loaded list.
    /// </summary>
    public Routine? FollowFriend(string playerCode, Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoEntrySocialFollowRequest(playerCode), onSuccess, onError, static (result, data) =>
            result.friendState = new[] { Needed(data.latest_data) }.ToFriendState(isRecommended: false));

    /// <summary>
    /// Sets no friendState, unlike FollowFriend.
    /// </summary>
    public Routine? UnfollowFriend(string playerCode, Action<ResponseDataBase>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoDeleteSocialFollowRequest(playerCode), onSuccess, onError);

    public Routine? GetRecommendedFriends(Action<ResponseDataBase>? onSuccess, Action<Exception>? onError) =>
        Request(new KvoSelectRecommendedSocialPlayerRequest(0), onSuccess, onError, static (result, data) =>
            result.friendState = data.players.ToFriendState(isRecommended: true));

    /// <summary>
    /// The answer goes to friend, as one player, and friendState is left alone.
    /// </summary>
    public Routine? SearchFriend(string playerCode, Action<FriendSearchResponseData>? onSuccess,
        Action<Exception>? onError) =>
        Request(new KvoSearchSocialPlayerByIdRequest(playerCode), onSuccess, onError, static (result, data) =>
            result.friend = data.found_data.ToFriend(isRecommended: false));

    static void FillFriends(ResponseDataBase result, SocialPlayerInfo[]? items, string? sequenceToken)
    {
        result.friendState = items.ToFriendState(isRecommended: false);
        result.sequenceToken = sequenceToken;
    }
}
