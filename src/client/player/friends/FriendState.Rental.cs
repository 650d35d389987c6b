namespace kvo.client.player;

/// <summary>
/// Units that other players lend. Only those that suit the deck are offered: the closer the friendship, the stronger
/// they may be.
/// </summary>
public sealed partial class FriendState
{
    const int LowerMargin = 4, MostOfAGroup = 20;

    /// <param name="exclusionCardIds">Cards that are in the deck already.</param>
    /// <param name="baseMaxLevel">The highest level in the deck.</param>
    /// <param name="forcedUnitCard">The present choice, which is always offered.</param>
    public IEnumerable<cIconKeysDataFriend> FindFriendsRentalIcons(IReadOnlyCollection<int> exclusionCardIds,
        int baseMaxLevel, UnitBasisData? forcedUnitCard)
    {
        return Suiting(MutualFollowerFriends, upperMargin: 30).Concat(Suiting(OnlyMeFollowingFriends, upperMargin: 15))
            .Concat(Suiting(NotFollowingFriends, upperMargin: 4));

        IEnumerable<cIconKeysDataFriend> Suiting(IEnumerable<Friend> friends, int upperMargin) => friends
            .SelectMany(static friend => friend.RentalUnits.OfType<UnitBasisData>(),
                static (friend, unit) =>
                    (Friend: friend, Unit: unit, View: GameDataFactory.Instance.CreatePlayerData(unit, isRental: true)))
            .Where(offer => offer.View != null && (offer.Unit == forcedUnitCard
                || (!exclusionCardIds.Contains(offer.Unit.CharaId) && offer.View.Level >= baseMaxLevel - LowerMargin
                    && offer.View.Level <= baseMaxLevel + upperMargin)))
            .OrderByDescending(static offer => offer.Unit.LevelExp)
            .ThenByDescending(static offer => offer.Friend.LastLoginAt)
            .Take(MostOfAGroup)
            .Select(static offer =>
                new cIconKeysDataFriend(eIconType.FollowerUnit, offer.View!, offer.Unit.InvId, offer.Friend.UserCode));
    }
}
