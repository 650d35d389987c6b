/*
 * Plays everything around other players: finding and following them, lending a unit, the own
 * profile, and the lists of followers and suggestions. The journeys tap through the friends and
 * profile pages, change other players on the server with Arrange, and compare the result with
 * UserData's FriendState. Requests made without a screen set a flag in their callback, and the
 * driver waits for it. ShowFollowers opens and closes the list so that the client loads it, and
 * Search types a code and sends it.
 */
using kvo.battle;
using kvo.client;
using kvo.client.flow;
using kvo.client.friends;
using kvo.client.net;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.friends;

public sealed class FriendJourneys
{
    [Fact]
    public void A_player_can_be_found_by_code_and_followed()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("フレンド");
        game.Driver.WaitFor<OtherFriendsPage>();
        game.Driver.Tap("Search");
        // A code that nobody has comes first, to see that the search can simply be repeated after
        // the message.
        Search(game, "NEKO9999");
        game.Driver.WaitFor("そのIDは見つかりません");

        Search(game, "ｎｅｋｏ０００４"); // as a Japanese keyboard writes it
        game.Driver.WaitUntil(static () => Shown() == 1, "only the found one is left");
        game.Driver.Tap("Row/Follow");
        game.Driver.Tap("Yes");
        game.Driver.WaitUntil(static () => UserData.Instance.FriendState.FollowCount == 1, "he is followed");
        // The message leaves the tabs free.
        var message = Driver.PlaceOf(game.Driver.WaitFor("フォローしました"));
        // The message's centre must be more than 50 away from the tabs in height, or it would
        // cover them.
        Assert.True(Math.Abs(message.Y - Driver.PlaceOf(game.Driver.WaitFor("相互フォロー")).Y) > 50f);
        game.Show("friends-search");

        // The unit has the skill that its owner has chosen for others.
        var row = game.Driver.WaitFor<FriendListItem>();
        var lent = UserData.Instance.FriendState.FindFriend(row.FriendCode)!.RentalUnits[0]!;
        // The skill is changed in the client's own data, so the row must be set up again before
        // its unit is opened.
        lent.ActiveRentalUnitSkillIndex = 1;
        row.Setup(row.FriendCode);
        game.Driver.Tap("Lent/Unit/Unit/Detail");
        var unit = (PlayerData)game.Driver.WaitFor<HomeWindowPageUnitDetailRework>().IconData.UnitData;
        var card = GameDataFactory.Instance.GetUnitCard(unit.Id, eBattleObjectType.Player)!;
        // Indices count from 0, so index 1 is the second of the card's skills.
        Assert.Equal(card.SkillIds[1], unit.SkillId);
        game.Driver.Wait(1f);
        // It would show through while the unit's page fades away.
        Assert.Null(game.Driver.Find("画面をもどす"));
        game.Driver.Press(Key.Escape);

        game.Driver.Tap("Row/Name");
        game.Driver.WaitFor<OtherProfilePage>();
        game.Show("profile-other");
        game.Driver.Press(Key.Escape);
        // The search must survive the visit to the profile: the list still shows the one player
        // who was found.
        game.Driver.WaitForTouch("Row/Name");
        Assert.Equal(1, Shown());

        // Another order keeps what was found, another tab begins anew.
        game.Driver.Tap("Direction");
        game.Driver.Wait(0.5f);
        Assert.Equal(1, Shown());
        // Changing the tab drops the search. The field opens again with the whole list below it
        // and without the old code.
        game.TapThrough("相互フォロー", "Search");
        Assert.True(Shown() > 1);
        Assert.NotEqual("NEKO0004", game.Driver.WaitFor("Find/Field/Code").Get<TextLabel>()!.Text);
    }

    [Fact]
    public void The_search_asks_for_a_code_also_after_nothing_was_written()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("フレンド");
        game.Driver.Tap("Search");
        game.Driver.WaitFor("IDを入れる");
        // Writing nothing must bring back the hint and not start a search for an empty code.
        game.Write("Find/Field", "");
        game.Driver.WaitFor("IDを入れる");

        // The second half of a double press of Enter doesn't ask once more.
        game.Driver.Tap("Find/Field");
        // Enter would go to the button and not to the field if it were pressed before the field
        // has the focus.
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<TextInput>()?.IsFocused == true,
            "the field takes letters");
        game.Driver.Press(Key.Enter);
        // The pause lets the first Enter close the field, so the second one arrives when the field
        // could be opened again.
        game.Driver.Wait(0.4f);
        game.Driver.Press(Key.Enter);
        game.Driver.Wait(1f);
        Assert.Null(SceneObject.FindAnywhere<TextInput>());
    }

    [Fact]
    public void A_player_who_has_left_meanwhile_can_not_be_followed()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("フレンド");
        game.Driver.Tap("Search");
        game.Driver.WaitForTouch("Row/Follow");
        // The code is read while the row is shown, so that the very player whose button is tapped
        // next can be moved out.
        string code = game.Driver.WaitFor<FriendListItem>().FriendCode;
        game.Arrange(call => call.Neighbours.MoveOut(code));
        game.Driver.Tap("Row/Follow");
        game.Driver.Tap("Yes");
        game.Driver.WaitFor("このプレイヤーは、もういません");
        // The question must close by itself, as its answer no longer makes sense.
        game.Driver.WaitUntil(() => game.Driver.Find("Yes") == null, "the question is closed");
        game.Show("friend-gone");
    }

    [Fact]
    public void The_tabs_are_still_there_when_the_player_comes_back_from_the_profile_to_the_friends()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("フレンド", "プロフィール");
        // The home's header would flash up whenever one of these pages follows the other.
        Assert.Null(game.Driver.Find("Header/Whole"));
        game.TapThrough("フレンド");
        game.Driver.WaitForTouch("相互フォロー");
        // Leaves for the home and for the quests, where the header and the tabs of the next page
        // must be usable again.
        game.TapThrough("ホーム");
        game.Driver.WaitForTouch("Header/Parts/Stamina");
        game.TapThrough("クエスト", "メイン");
    }

    /// <summary>Both pages hide the header, and close together.</summary>
    [Fact]
    public void The_header_comes_back_when_a_unit_above_the_profile_leads_to_another_tab()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("Footer/Mission");
        // The friends are opened above the missions, so several pages lie over the home when the
        // tab changes.
        OtherFriendsPage.Open();
        game.TapThrough("プロフィール", "お出迎えを変える", "くわしく見る");
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        // Pieces of equipment lead to the quests that bring them.
        game.Driver.WaitFor<HomeScene>().ChangeState(eHomeStateData.Quest);
        game.Driver.WaitForTouch("Header/Parts/Stamina");
    }

    [Fact]
    public void The_player_can_change_name_lent_unit_and_greeting_unit()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Arrange(static call => call.Rank.Gain(9_999_999)); // the numbers get long
        game.Driver.Tap("フレンド");
        game.Driver.Tap("プロフィール");
        game.Driver.WaitFor<MyProfilePage>();
        game.Driver.Tap("Rename");
        // A name of a single wide space is entered first. Whatever becomes of it, the player must
        // be able to rename again.
        game.Driver.WaitFor<cPopupInputDeckName>().OnDecide("　");
        game.Driver.Wait(1f);
        game.Driver.Tap("Rename");
        game.Driver.WaitUntil(static () => Keyboard.Current.Field != null, "the name can be typed");
        // The old name is selected, so typing replaces it instead of adding to it.
        game.Driver.Press(Key.SelectAll);
        game.Driver.Type("ハルノキ");
        game.Driver.Tap("決定");
        game.Driver.WaitFor("ハルノキ");

        game.Driver.Tap("Panel/Units/Unit/Empty");
        game.Driver.WaitFor<LendUnitViewPageIndividual>();
        // A double press of Enter takes the filter, but not the unit behind it, although both buttons have one name.
        game.Driver.Tap("しぼる");
        game.Driver.WaitFor("Common_SortFilter/WindowBase/Decide");
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Enter);
        // A third of a second is long enough for the filter to begin closing and short enough for
        // a double press.
        game.Driver.Wait(0.35f);
        game.Driver.Press(Key.Enter);
        game.Driver.Wait(1f);
        // The page for lending is still open, so the second Enter hasn't chosen a unit.
        game.Driver.WaitFor<LendUnitViewPageIndividual>();
        game.Driver.Tap("Decide");
        // An id above 0 in the first place means that a unit is lent there.
        game.Driver.WaitUntil(static () => UserData.Instance.GetLendUnitInvIds(0) > 0, "somebody is lent");
        game.Driver.Wait(1f);

        var lent = UserData.Instance.GetLendUnits()[0]!;
        // The item's name is put together from the unit that was just lent, so it can only be
        // given now. It has to be there before the second skill is chosen.
        game.Give($"item.exskill_key.{lent.CharaId}-2");
        game.Driver.Tap("Skill/Change");
        game.Driver.Tap("Skill2");
        game.Show("lent-skill");
        game.Driver.Tap("このスキルにする");
        // Skill2 on the screen is index 1 in the data.
        game.Driver.WaitUntil(() => UserData.Instance.GetLendUnits()[0]!.ActiveRentalUnitSkillIndex == 1,
            "it takes another skill along to others");

        int before = UserData.Instance.HomeUnitId.CharaId;
        game.Driver.Tap("お出迎えを変える");
        game.Driver.WaitFor<HomeStandUnitViewPageIndividual>();
        game.Driver.Wait(1f);
        var list = game.Driver.WaitFor<HomeSummonIconController>();
        // A unit other than the present one is picked, as the wait below would otherwise be over
        // before anything was sent.
        var other = list.GetSelectableIcons<cIconKeysDataUnit>().First(unit => unit.UnitData.Id != before);
        game.Driver.Tap(Driver.PlaceOf(list.GetIcon(other)!.Object));
        game.Driver.Tap("Decide");
        game.Driver.WaitUntil(() => UserData.Instance.HomeUnitId.CharaId == other.UnitData.Id, "another one greets");
        game.Driver.Wait(1f);
        game.Show("profile");
    }

    [Fact]
    public void The_list_of_followers_is_complete_after_a_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        int before = ShowFollowers(game);
        Assert.True(before > 0);

        // As at the end of a battle, for units that other players have lent.
        UserData.Instance.FriendState.ClearNotFollowingFriends();
        Assert.Equal(before, ShowFollowers(game));

        // One follower loses interest, and a friend deletes the account, while the player's game stays open.
        string[] codes = [.. UserData.Instance.FriendState.FollowerFriends.Select(static friend => friend.UserCode)];
        bool isFollowed = false;
        // Following the first follower makes a friend of both sides, so that his leaving touches
        // both lists.
        UserData.Instance.ServerAccessFollowFriend(codes[0], _ => isFollowed = true);
        game.Driver.WaitUntil(() => isFollowed, "the player has a friend");
        game.Arrange(call =>
        {
            // The first one leaves the game and the second one only stops following. The client
            // isn't told of either.
            call.Neighbours.MoveOut(codes[0]);
            call.Neighbours.Unfollow(codes[1], call.Player.Code);
        });
        // The client may go on with the list it has for a while, so time passes before it is
        // opened again.
        game.Game.Host.Skip(TimeSpan.FromMinutes(10));
        // Two followers are gone. As the only followed player was one of them, nobody is followed
        // any more.
        Assert.Equal(before - 2, ShowFollowers(game));
        Assert.Equal(0, UserData.Instance.FriendState.FollowCount);
    }

    [Fact]
    public void Players_who_have_offered_units_are_still_suggested_to_follow()
    {
        using var game = new PlayedGame();
        game.GoHome();
        ShowFollowers(game);
        int before = UserData.Instance.FriendState.RecommendedFriends.Count();
        Assert.True(before > 0);

        // As when the player chooses a friend's unit for a quest.
        bool isOffered = false;
        // Offered units bring their owners into the client's data, which must not take them out of
        // the suggestions.
        ServerAccessManager.Instance.GetRentalUnits(_ => isOffered = true, onError: null);
        game.Driver.WaitUntil(() => isOffered, "others have offered units");
        ShowFollowers(game);
        Assert.Equal(before, UserData.Instance.FriendState.RecommendedFriends.Count());
    }

    [Fact]
    public void A_player_who_is_no_longer_followed_is_suggested_again()
    {
        using var game = new PlayedGame();
        game.GoHome();
        ShowFollowers(game);
        var before = UserData.Instance.FriendState.RecommendedFriends.First();
        string code = before.UserCode;
        bool isOver = false;
        // The second request starts in the answer to the first, so the player is surely followed
        // before being unfollowed. The flag is set only after both.
        UserData.Instance.ServerAccessFollowFriend(code,
            _ => UserData.Instance.ServerAccessUnFollowFriend(code, _ => isOver = true));
        game.Driver.WaitUntil(() => isOver, "the player has changed their mind");
        // Looked up again by code, because the requests may have put a new entry in place of the
        // old one.
        var after = UserData.Instance.FriendState.FindFriend(code)!;
        Assert.True(after.IsRecommended);
        Assert.Equal(before.FollowerCount, after.FollowerCount);
        ShowFollowers(game);
        // The suggestion must hold when the list is loaded from the server, not just in the
        // client's own data.
        Assert.True(UserData.Instance.FriendState.FindFriend(code)!.IsRecommended);
    }

    /// <summary>How many players the list shows.</summary>
    static int Shown() => SceneObject.FindAllAnywhere<FriendListItem>().Count(static row => row.Object.IsEffective);

    /// <summary>
    /// Starts at the home and returns there, so it can be called again. The number comes from the
    /// client's data after the visit, not from the rows on the screen.
    /// </summary>
    static int ShowFollowers(PlayedGame game)
    {
        game.Driver.Tap("フレンド");
        game.Driver.WaitFor<OtherFriendsPage>();
        game.Driver.Tap("Followers");
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        return UserData.Instance.FriendState.FollowerFriends.Count();
    }

    /// <summary>
    /// Hands the code to the input window directly instead of typing it, waits for the window to
    /// go, and then starts the search. The caller waits for its result.
    /// </summary>
    static void Search(PlayedGame game, string code)
    {
        game.Driver.Tap("Find/Field");
        game.Driver.WaitFor<cPopupInputDeckName>().OnDecide(code);
        game.Driver.Wait(1f);
        game.Driver.Tap("Find/Go");
    }
}
