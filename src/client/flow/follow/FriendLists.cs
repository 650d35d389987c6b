using System.Collections;
using ServerData;

namespace kvo.client.flow;

/// <summary>Loads lists of other players into the player's state, and remembers when that was.</summary>
public static class FriendLists
{
    const string Follows = "UpdateFriends", Followers = FriendState.FollowersTimestamp,
        Recommended = FriendState.RecommendedTimestamp;

    static ServerAccessManager Server => ServerAccessManager.Instance;

    public static IEnumerator LoadFollows() =>
        Load(Follows, reply => Server.GetFollowFriends(reply, null),
            static (token, reply) => Server.GetFollowFriendsByToken(token, reply, null),
            static friend => friend.IsFollowedByMe);

    /// <summary>Loads all lists of the friends' page that are older than this.</summary>
    public static IEnumerator LoadOlderThan(TimeSpan age)
    {
        if (IsOlder(Follows, age)) yield return LoadFollows();
        if (IsOlder(Followers, age))
            yield return Load(Followers, reply => Server.GetFollowerFriends(reply, null),
                static (token, reply) => Server.GetFollowerFriendsByToken(token, reply, null),
                static friend => friend is { IsFollower: true, IsFollowedByMe: false });
        if (IsOlder(Recommended, age))
            yield return Load(Recommended, reply => Server.GetRecommendedFriends(reply, null), next: null);
    }

    static bool IsOlder(string list, TimeSpan age) =>
        ClientTime.TryGetTimestamp(list) is not { } last || ClientTime.CalcTimeSpanToNow(last) > age;

    /// <param name="isListed">
    /// Who belongs to the list. Those who are missing in the new one have deleted their account or lost interest, and
    /// are forgotten.
    /// </param>
    static IEnumerator Load(string list, Func<Action<ResponseDataBase>, Routine?> first,
        Func<string, Action<ResponseDataBase>, Routine?>? next, Func<Friend, bool>? isListed = null)
    {
        var state = UserData.Instance.FriendState;
        HashSet<string> missing = isListed == null
            ? [] : [.. state.Friends.Where(isListed).Select(static friend => friend.UserCode)];
        string? token = null;
        bool hasAnswer = false;
        yield return first(Remember);
        while (hasAnswer && !string.IsNullOrEmpty(token))
        {
            hasAnswer = false;
            yield return next?.Invoke(token, Remember);
        }
        // Lists whose request has failed are requested again the next time.
        if (!hasAnswer) yield break;

        state.Forget(missing);
        ClientTime.UpdateTimestampByNow(list);

        void Remember(ResponseDataBase reply)
        {
            (token, hasAnswer) = (reply.sequenceToken, true);
            missing.ExceptWith(reply.friendState?.Friends.Select(static friend => friend.UserCode) ?? []);
        }
    }
}
