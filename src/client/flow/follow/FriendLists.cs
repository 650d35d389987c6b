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
            static (token, reply) => Server.GetFollowFriendsByToken(token, reply, null));

    /// <summary>Loads all lists of the friends' page that are older than this.</summary>
    public static IEnumerator LoadOlderThan(TimeSpan age)
    {
        if (IsOlder(Follows, age)) yield return LoadFollows();
        if (IsOlder(Followers, age))
            yield return Load(Followers, reply => Server.GetFollowerFriends(reply, null),
                static (token, reply) => Server.GetFollowerFriendsByToken(token, reply, null));
        if (IsOlder(Recommended, age))
            yield return Load(Recommended, reply => Server.GetRecommendedFriends(reply, null), next: null);
    }

    static bool IsOlder(string list, TimeSpan age) =>
        ClientTime.TryGetTimestamp(list) is not { } last || ClientTime.CalcTimeSpanToNow(last) > age;

    static IEnumerator Load(string list, Func<Action<ResponseDataBase>, Routine?> first,
        Func<string, Action<ResponseDataBase>, Routine?>? next)
    {
        string? token = null;
        bool hasAnswer = false;
        yield return first(Remember);
        while (hasAnswer && !string.IsNullOrEmpty(token))
        {
            hasAnswer = false;
            yield return next?.Invoke(token, Remember);
        }
        // Lists whose request has failed are requested again the next time.
        if (hasAnswer) ClientTime.UpdateTimestampByNow(list);

        void Remember(ResponseDataBase reply) => (token, hasAnswer) = (reply.sequenceToken, true);
    }
}
