/*
 * Builds, copies, empties and lends to decks through their pages, and checks the outcome in the
 * player's formation data. Units gives a deck's occupied places as instance ids, so two decks can
 * be compared as lists with their order. Borrow is the common path to a rented unit and ends with
 * SelectedRentalUnit set. Server state that play would take long to reach, such as strong teams or
 * missing neighbours, is arranged before the page that depends on it is opened.
 */
using kvo.api;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.units;

public sealed class DeckJourney : Journey
{
    [Fact]
    public void A_deck_is_kept_after_a_restart()
    {
        // Declared outside the block because the second game compares its deck with it after the
        // first has been disposed.
        int[] chosen;
        using (var first = new PlayedGame(Folder))
        {
            first.GoHome();
            first.GiveAll();
            int[] before = Units();
            // The number of occupied places doubles as the index of the first free one, as the
            // deck is filled from the front. With two units, place is 2 and the tap goes to Unit3.
            int place = before.Length;
            first.Driver.Tap("編成");
            first.Driver.WaitFor<cUnitStatePageDeckList>();
            first.Show("deck");
            first.Driver.Tap($"Unit{place + 1}/Empty");
            first.Driver.WaitFor<cDeckViewPageIndividual>();
            first.Show("unit-choice");
            first.Driver.Tap("決定");
            first.Driver.WaitUntil(() => Units().Length == place + 1, "the unit has come into the deck");
            chosen = Units();
            // The newcomer may only be appended: the units in front keep their places.
            Assert.Equal(before, chosen[..place]);
            first.Show("deck-filled");
        }

        using var second = new PlayedGame(Folder);
        second.GoHome();
        // Ids and order must both survive the restart.
        Assert.Equal(chosen, Units());
    }

    [Fact]
    public void A_deck_can_be_filled_automatically_and_copied()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.GiveAll();
        game.Driver.Tap("編成");
        game.Driver.WaitFor<cUnitStatePageDeckList>();
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Enter);
        var choice = game.Driver.WaitFor<cDeckViewPageMulti>();
        game.Driver.Tap("全員を外す");
        game.TapThrough("しぼる", "WindowBase/Decide");
        game.Driver.Wait(2f);
        Assert.NotNull(choice.Object.GetBelow<SkeletonDrawObject>());
        var list = SceneObject.FindAnywhere<HomeSummonIconController>()!;
        // ToList fixes the three units before the first tap, since a tap can change which icons
        // are selectable.
        foreach (var unit in list.GetSelectableIcons<cIconKeysDataUnit>().Take(3).ToList())
            game.Driver.Tap(Driver.PlaceOf(list.GetIcon(unit)!.Object));
        game.Show("deck-filling");
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Enter);
        // Everybody was taken out before, so three can only be the units just tapped.
        game.Driver.WaitUntil(static () => Units().Length == 3, "three stand in the deck");

        game.Driver.Tap("コピー");
        game.Driver.Tap("チーム2");
        game.Driver.Tap("貼りつけ");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(static () => Units(2).Length == 3, "the second deck is a copy");
        // The same ids may stand in both decks, and the copy keeps their order.
        Assert.Equal(Units(), Units(2));

        // The second name is a lone full-width space. It counts as no name, so the deck goes back
        // to its default, チーム2.
        foreach (var (typed, shown) in ((string, string)[])[("うみ", "うみ"), ("　", "チーム2")])
        {
            game.Driver.Tap("View/Rename");
            game.Driver.WaitFor<cPopupInputDeckName>().OnDecide(typed);
            game.Driver.WaitFor(shown);
        }

        // A double click counts as one. The other tabs don't show which deck will be emptied.
        var more = game.Driver.WaitForTouch("View/More");
        // The place is looked up once and tapped twice, so the second tap lands there whatever the
        // first has opened.
        game.Driver.Tap(more);
        game.Driver.Tap(more);
        game.Driver.WaitFor("チーム6");
        game.Driver.Tap("外す");
        game.Driver.WaitFor("「チーム2」の全員を外しますか？\nチーム名も、はじめにもどります。");
        game.Driver.Tap("はい");
        game.Driver.WaitFor("チーム2");
        Assert.Empty(Units(2));
    }

    [Fact]
    public void Where_a_whole_deck_is_chosen_no_unit_is_selected_after_the_player_has_looked_at_some()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.TapThrough("編成", "一括編成");
        game.Driver.WaitFor<cDeckViewPageMulti>();
        var list = SceneObject.FindAnywhere<HomeSummonIconController>()!;
        game.Driver.Wait(1f);
        // Holding an icon opens the details instead of selecting the unit. The shift button then
        // moves on to another unit, so more than one has been looked at before the return.
        game.Driver.Hold(Driver.PlaceOf(list.GetIcon(list.IconKeysDatas[0])!.Object), 1f);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>().OnShiftButton(1);
        game.Driver.Tap("BackButton");
        game.Driver.WaitForTouch("決定");
        Assert.DoesNotContain(list.IconKeysDatas, static unit => unit.Selected);
    }

    [Fact]
    public void A_borrowed_unit_joins_the_team_unless_the_deck_contains_the_same_one()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.TapThrough("クエスト", "メイン", "ヤシロ精のアカリ", "Panel/Sortie");
        Borrow(game);
        // The lent unit's card id is what matters here, because the clash is between cards and not
        // between instances.
        int card = UserData.Instance.FriendState.SelectedRentalUnit!.CharaId;

        game.Give($"unit.{card}");
        // Team 2 is written straight into the formation data with the player's own copy of the
        // borrowed card in its first place.
        var deck = new DeckData(2);
        deck.SetSlot(0, UserData.Instance.GetAllUnitInvIds()
            .First(id => UserData.Instance.GetPossUnitFromInvId(id)!.CharaId == card));
        UserData.Instance.GetFormationData().OverwriteDeckData(deck);
        game.Driver.Tap("チーム2");
        // Switching to a team that contains the card drops the borrowed unit.
        Assert.Null(UserData.Instance.FriendState.SelectedRentalUnit);

        game.Driver.Tap("チーム1");
        // The loan was dropped with the switch and doesn't come back with team 1, so a unit is
        // borrowed anew before the fight.
        Borrow(game);
        game.Show("sortie-borrowed");
        game.Driver.Tap("出撃する");
        Assert.Contains(game.WaitForFight().Battle!.Setup.Roster, unit => unit.Id == card);
    }

    [Fact]
    public void Strong_teams_find_suitable_units_to_borrow()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Arrange(static call =>
        {
            // The ids are copied into a list first, so that Change doesn't run while the player's
            // units are being enumerated.
            foreach (int id in call.Player.Units.Select(static unit => unit.instance_id).ToList())
                call.Units.Train(call.Player.Units.Change(id), 1_000_000);
        });
        // Two searches with the found players cleared after the first, so the borrowing below
        // relies on what the second search brings.
        for (int look = 0; look < 2; look++)
        {
            game.Driver.Tap("Left/Tiles/Friends");
            game.Driver.Tap("さがす");
            game.Driver.WaitFor("フォローする");
            game.Driver.Press(Key.Escape);
            // The end of each battle does the same.
            if (look == 0) UserData.Instance.FriendState.ClearNotFollowingFriends();
        }
        game.TapThrough("クエスト", "メイン", "ヤシロ精のアカリ", "Panel/Sortie");
        // Borrow waits for a rental icon and for a selected unit, so it fails if no suitable
        // lender is found.
        Borrow(game);
    }

    [Fact]
    public void Where_nobody_lends_a_unit_that_suits_the_team_the_page_says_so()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.GiveAll();
        // Strangers are asked for around the player and moved out before the borrowing page is
        // opened, which leaves it nobody to offer.
        game.Arrange(static call =>
        {
            foreach (var other in call.Neighbours.Strangers(call.Player.Code, rank: 1, count: 100))
                call.Neighbours.MoveOut(other.profile!.player_code!);
        });
        game.TapThrough("クエスト", "メイン", "第1章　物干し台の船", "灯とシーツを守れ", "Panel/Sortie");
        game.TapThrough("チーム2", "Friend/Place/Empty");
        game.Driver.WaitFor("いま、このチームに合うユニットを\n貸してくれる人はいません。");
        game.Show("borrow-nobody");
    }

    [Fact]
    public void A_deck_without_a_support_unit_explains_how_to_get_one()
    {
        const int Akari = 201;
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("編成");
        game.Driver.Tap("サポートを選ぶ");
        game.Driver.WaitFor("サポートは、まだいません。\nクエストやショップで会えます。");
        // With no support unit to choose, the Decide button has to be there but not react.
        Assert.False(game.Driver.WaitFor("All/Decide").Get<Button>()!.Interactable);
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);

        game.Give($"bom.{Akari}");
        game.Driver.Tap("サポートを選ぶ");
        game.Driver.WaitFor("「あたたかい光」");
        game.Driver.Tap("決定");
        // GetBom gives 0 for a deck without a support unit, so a value other than 0 shows that the
        // choice has arrived.
        game.Driver.WaitUntil(static () => UserData.Instance.GetFormationData().GetDeckData(1).GetBom() != 0,
            "she comes along");
        // The way in differs now: with a support unit in the deck, the test opens the choice
        // through View/Support.
        game.Driver.Tap("View/Support");
        game.Show("support-choice");
        game.Driver.Tap("いまのサポートを外す");
        game.Driver.Tap("決定");
        game.Driver.WaitUntil(static () => UserData.Instance.GetFormationData().GetDeckData(1).GetBom() == 0,
            "she stays at home");
        game.Driver.WaitFor("Choose/Badge");
    }

    [Fact]
    public void A_deck_leads_to_the_details_of_its_support_unit()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.GiveAll();
        game.Driver.Tap("編成");
        game.Driver.Tap("Lamp/Empty");
        game.Driver.WaitFor<cDeckViewPageSelectBom>();
        game.Driver.Tap("決定");
        // A long press on the occupied lamp leads to the details, where a tap on the empty one led
        // to the choice.
        game.Driver.Hold("Lamp/Icon", 1f);
        var page = game.Driver.WaitFor<HomeWindowPageBomDetail>();
        game.Driver.Tap("Raise/Watch");
        game.Driver.WaitFor<BomAbilityDialog>();
        game.Driver.Tap("Costs/Cost");
        game.Driver.WaitForTouch("閉じる");
        game.Show("support-cost");
        game.Driver.Tap("閉じる");
        game.Driver.Tap("Decide");
        // The level is looked up again at each check, by the id of the page's unit. Reaching 2
        // shows that the raise was booked in the player's data and not just drawn.
        game.Driver.WaitUntil(() => UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.AbilityLevel == 2,
            "it watches better");
    }

    [Fact]
    public void The_title_can_be_reached_from_the_details_of_a_unit_in_a_deck()
    {
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("編成");
        game.Driver.Hold("Unit1/Icon", 1f);
        game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        // The scene is changed from code while the details still lie above the deck, so both have
        // to be torn down on the way to the title.
        SceneChanger.Instance.MoveScene(SceneType.Title);
        game.GoToTitle();
    }

    /// <summary>
    /// Expects the sortie page with a free friend place. It leaves the choice closed and a rented
    /// unit selected.
    /// </summary>
    static void Borrow(PlayedGame game)
    {
        game.Driver.Tap("Friend/Place/Empty");
        game.Driver.WaitFor<cDeckViewPageSelectRentalUnit>();
        // Even the widest name leaves room for the rank.
        game.Driver.WaitFor<RentalIcon>().SetFriendInfo(new string('Ｗ', WireLimits.PlayerName), 100);
        // The new text needs frames to be laid out before faults can be looked for.
        game.Driver.Frames(2);
        Assert.Empty(game.Driver.FindFaults());
        game.Driver.Tap("決定");
        game.Driver.WaitUntil(
            static () => UserData.Instance.FriendState.SelectedRentalUnit != null, "somebody comes along");
    }

    /// <summary>
    /// An id of 0 marks an empty place and is dropped, so the result can be shorter than the deck
    /// and its indexes aren't slot numbers once there is a gap.
    /// </summary>
    static int[] Units(int deck = 1) =>
        [.. UserData.Instance.GetFormationData().GetOrganizedUnitIds(deck).Where(static id => id != 0)];
}
