namespace kvo.client.player;

/// <summary>
/// All other players that the client knows at the moment, and the unit that is borrowed for the next battle.
/// </summary>
public sealed partial class FriendState
{
    /// <summary>The name of the moment at which the player's followers were loaded last.</summary>
    public const string FollowersTimestamp = "UpdateFollowers";

    /// <summary>The name of the moment at which players who lend units were loaded last.</summary>
    public const string RentalTimestamp = "UpdateRentalUnits";

    /// <summary>The name of the moment at which players to follow were loaded last.</summary>
    public const string RecommendedTimestamp = "UpdateRecommendedFriends";

    readonly Dictionary<string, Friend> m_friends = [];
    bool m_isOwnerOffered;

    public Friend? SelectedFriend { get; private set; }
    public UnitBasisData? SelectedRentalUnit { get; private set; }

    public IEnumerable<Friend> Friends => m_friends.Values;
    public IEnumerable<Friend> FollowingFriends => Friends.Where(static friend => friend.IsFollowedByMe);
    public IEnumerable<Friend> OnlyMeFollowingFriends =>
        Friends.Where(static friend => friend is { IsFollowedByMe: true, IsFollowingMe: false });
    public IEnumerable<Friend> FollowerFriends => Friends.Where(static friend => friend.IsFollower);
    public IEnumerable<Friend> MutualFollowerFriends => Friends.Where(static friend => friend.IsMutuallyFollowing);
    public IEnumerable<Friend> NotFollowingFriends => Friends.Where(static friend => !friend.IsFollowedByMe);
    public IEnumerable<Friend> RecommendedFriends => Friends.Where(static friend => friend.IsRecommended);
    public int FollowCount => FollowingFriends.Count();

    public Friend? FindFriend(string userCode) => m_friends.GetValueOrDefault(userCode);

    public UnitBasisData? FindRentalUnit(string userCode, int unitId) =>
        FindFriend(userCode)?.RentalUnits.FirstOrDefault(unit => unit?.InvId == unitId);

    public bool SelectFriend(string userCode)
    {
        m_isOwnerOffered = false;
        return (SelectedFriend = FindFriend(userCode)) != null;
    }

    public bool SelectRentalUnit(int unitId)
    {
        if (SelectedFriend == null) return false;

        SelectedRentalUnit = SelectedFriend.RentalUnits.FirstOrDefault(unit => unit?.InvId == unitId);
        return SelectedRentalUnit != null;
    }

    /// <summary>
    /// Returns the owner of the borrowed unit if the player could follow this person. That happens once, because the
    /// same unit may fight in many battles in a row.
    /// </summary>
    public Friend? TakeOwnerToFollow()
    {
        if (m_isOwnerOffered || SelectedFriend is not { IsFollowedByMe: false } owner) return null;

        m_isOwnerOffered = true;
        return owner;
    }

    public void UnselectFriend() => (SelectedFriend, SelectedRentalUnit) = (null, null);

    public void UnFollowFriend(string playerCode) => FindFriend(playerCode)?.UpdateFollwedByMe(false);

    public FriendState Update(FriendState state) => UpdateByFriends(state.Friends);

    /// <summary>
    /// Adds newer records, which replace older ones of the same player completely. A player who lends a unit may
    /// therefore lose the marks of a follower and of somebody to follow.
    /// </summary>
    public FriendState UpdateByFriends(IEnumerable<Friend> friends)
    {
        foreach (var friend in friends.ToArray())
        {
            var older = FindFriend(friend.UserCode);
            if (!friend.IsFollower) ForgetFollower(older);
            if (friend is { IsRecommended: false, IsFollowedByMe: false } && older is { IsRecommended: true })
                ClientTime.ForgetTimestamp(RecommendedTimestamp);
            m_friends[friend.UserCode] = friend;
            if (SelectedFriend?.UserCode == friend.UserCode) RenewSelected(friend);
        }
        return this;
    }

    public void ClearNotFollowingFriends()
    {
        if (SelectedFriend != null && NotFollowingFriends.Contains(SelectedFriend)) UnselectFriend();
        foreach (var friend in NotFollowingFriends.ToArray())
        {
            ForgetFollower(friend);
            m_friends.Remove(friend.UserCode);
        }
        // Their lists have been lost with them, and have to be loaded again.
        ClientTime.ForgetTimestamp(RentalTimestamp);
        ClientTime.ForgetTimestamp(RecommendedTimestamp);
    }

    public void Forget(IEnumerable<string> userCodes)
    {
        foreach (string code in userCodes)
        {
            if (SelectedFriend?.UserCode == code) UnselectFriend();
            m_friends.Remove(code);
        }
    }

    /// <summary>
    /// Otherwise the player would be asked again to follow a lender who is followed by now, and the list of lent units
    /// might leave out the chosen one.
    /// </summary>
    void RenewSelected(Friend friend)
    {
        SelectedFriend = friend;
        if (SelectedRentalUnit is { } unit)
            SelectedRentalUnit = FindRentalUnit(friend.UserCode, unit.InvId) ?? unit;
    }

    /// <summary>Lets the followers be loaded again, because otherwise the player would seem to have fewer.</summary>
    static void ForgetFollower(Friend? friend)
    {
        if (friend is { IsFollower: true }) ClientTime.ForgetTimestamp(FollowersTimestamp);
    }
}
