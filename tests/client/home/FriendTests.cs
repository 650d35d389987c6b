/*
 * Checks how FriendState offers other players' units for borrowing and what it remembers about the
 * chosen one. Each test feeds it friends through UpdateByFriends or from server data, selects one
 * where needed, and reads the offered icons or the selected friend. The helpers Friend and Lent
 * build players and units with only the values that matter here.
 */
using kvo.client.net;
using kvo.client.tests.player;
using ServerData;
using static kvo.client.tests.player.SmallWorld;

namespace kvo.client.tests.home;

public sealed class FriendTests() : PlayerTest([.. Tables, Unit(Card(1)), Unit(Card(2))])
{
    /// <summary>The best unit of the deck has level 1, and card 2 is in the deck.</summary>
    [Theory]
    [InlineData(false, false, "5")]
    [InlineData(true, false, "16, 6, 5")]
    [InlineData(true, true, "31, 16, 6, 5")]
    public void Closer_friends_lend_stronger_units(bool isFollowed, bool isFollower,
        string levels)
    {
        // Units at the edge of each limit: a stranger lends level 5 but not 6, a followed player
        // 16, and a mutual friend 31 but not 32. Unit 2 is missing from each result because its
        // card is in the deck. Null is an empty place and is skipped.
        var state = new FriendState().UpdateByFriends(
        [
            Friend("a", isFollowed, isFollower, Lent(1, level: 5), null, Lent(2, level: 5)),
            Friend("b", isFollowed, isFollower, Lent(3, level: 6), Lent(4, level: 16)),
            Friend("c", isFollowed, isFollower, Lent(5, level: 31), Lent(6, level: 32), Lent(7, card: 99)),
        ]);
        Assert.Equal(levels,
            string.Join(", ", state.FindFriendsRentalIcons([2], 1, null).Select(static icon => icon.UnitData.Level)));
    }

    /// <summary>
    /// Level 40 is above what even a mutual friend may lend here, so the unit is listed only
    /// because it is passed as the selected one. Single also checks that it isn't listed twice.
    /// </summary>
    [Fact]
    public void The_borrowed_unit_stays_in_the_list_whatever_its_level()
    {
        var state = new FriendState().UpdateByFriends([Friend("a", false, false, Lent(3, level: 40))]);
        state.SelectFriend("a");
        Assert.True(state.SelectRentalUnit(3));
        // The player looks at the lender and begins to follow.
        state.UpdateByFriends([Friend("a", true, false, Lent(3, level: 40))]);
        Assert.Equal(("a", 3), state.FindFriendsRentalIcons([1], 1, state.SelectedRentalUnit)
            .Select(static icon => (icon.FrindId, icon.Id)).Single());
    }

    [Fact]
    public void A_player_whose_unit_is_borrowed_can_be_followed_meanwhile()
    {
        var state = new FriendState().UpdateByFriends([Friend("a", false, false, Lent(3))]);
        state.SelectFriend("a");
        state.UpdateByFriends([Friend("a", true, false, Lent(3))]);
        // The update brings a new Friend object, so the selection must show that one and not the
        // one chosen before.
        Assert.True(state.SelectedFriend!.IsFollowedByMe);
    }

    /// <summary>
    /// Taking the owner uses the question up, and selecting again, even the same player, renews it.
    /// </summary>
    [Fact]
    public void Players_are_asked_once_whether_to_follow_the_owner_of_a_borrowed_unit()
    {
        var state = new FriendState().UpdateByFriends([Friend("a", false, false, Lent(3))]);
        for (int choice = 0; choice < 2; choice++)
        {
            state.SelectFriend("a");
            Assert.Equal("a", state.TakeOwnerToFollow()!.UserCode);
            Assert.Null(state.TakeOwnerToFollow());
        }
    }

    /// <summary>The search shows players whom the game knows already without asking the server again.</summary>
    [Fact]
    public void A_lender_keeps_the_number_of_followers()
    {
        // The rental unit itself has no follower count; it has to come from the profile with the
        // same player code.
        var state = new[] { new kvo.api.SocialRentalUnit("a", 1, null) }
            .ToFriendState([new kvo.api.SocialPlayerProfile { player_code = "a", followers = 4 }], []);
        Assert.Equal(4, state.FindFriend("a")!.FollowerCount);
    }

    static Friend Friend(string code, bool isFollowed, bool isFollower, params PlayerUnit?[] units) =>
        new(code, code, "", 1, 1, 0, units, isFollowed, isFollower, 0, false);

    /// <summary>
    /// Unit 2 gets card 2 and others card 1, unless a card is given. Levels are 100 experience
    /// apart, so level 5 needs 400.
    /// </summary>
    static PlayerUnit Lent(int id, int level = 1, int card = 0) =>
        new() { invId = id, cardId = card != 0 ? card : id == 2 ? 2 : 1, totalExp = (level - 1) * 100 };
}
