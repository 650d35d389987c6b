/*
 * Plays journeys through the lists and the detail pages of units and support units: raising,
 * sorting, filtering, locking and paging, also with clicks that come too quickly. Every test
 * starts a PlayedGame, goes home, acts through the driver or opens a page directly, and then
 * compares the screen with UserData. Where a test replaces the player's data, it does so before it
 * opens the list. Shown, UnitOf and Fireflies work out their result on each call, which lets waits
 * and comparisons before and after an action use them.
 */
using System.Numerics;
using kvo.battle;
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.engine.drawing;
using kvo.engine.driver;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using ServerData;

namespace kvo.journeys.units;

public sealed class UnitJourneys : Journey
{
    [Fact]
    public void A_unit_can_be_raised_with_fireflies()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("くわしく見る");
        var page = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        game.Show("unit-detail");
        // Both numbers are taken before the window opens, because the level has to rise and the
        // fireflies have to become fewer.
        int level = UnitOf(page).Level;
        long fireflies = Fireflies();
        game.Driver.Press(Key.Enter);
        game.Driver.WaitFor<cPopupUnitLevelUp>();
        game.Driver.Tap("自動で選ぶ");
        game.Show("level-up");
        game.Driver.Tap("育成する");
        // UnitOf makes the unit anew from the player's data in each round of the wait, so the new
        // level is noticed.
        game.Driver.WaitUntil(() => UnitOf(page).Level > level, "the unit has learnt");
        game.Driver.WaitFor(UnitOf(page).Level.ToString());
        Assert.True(Fireflies() < fireflies);
        game.Driver.WaitFor("「鳴らない鈴」を読みますか？");
        game.Driver.Tap("やめる");

        game.Driver.Tap("WindowBase/Close");
        // The hint at the next class must be missing here, or the wait for it further down could
        // succeed without the new fireflies having done anything.
        Assert.Null(game.Driver.Find("WindowBase/NextClass"));
        game.Give("wallet.unit_exp.firefly_s", 99);
        game.Give("wallet.unit_exp.firefly_l", 99);
        game.Driver.Tap("レベルアップ");
        // A held button has to repeat: two seconds must add at least six. A tap on Remove takes
        // away exactly one, for example from 20 to 19.
        game.Driver.Hold("Items/Item/Add", 2f);
        var small = game.Driver.WaitFor("Items/Item").Get<cLevelUpItemView>()!;
        long held = small.UseNum;
        Assert.InRange(held, 6, 99);
        game.Driver.Tap("Items/Item/Remove");
        Assert.Equal(held - 1, small.UseNum);
        game.Driver.Tap("自動で選ぶ");
        game.Driver.WaitFor("WindowBase/NextClass");
        // Once the automatic choice has filled the level, no kind of firefly can be added any
        // more.
        Assert.DoesNotContain(game.Driver.FindAll("Items/Item/Add"), static add => add.Get<Button>()!.Interactable);
        game.Show("level-up-full");
        // The arrows beside the window also move the page behind it. From here on, UnitOf(page)
        // therefore means the next unit.
        int before = page.IconData.Id;
        game.Driver.Tap("SideArrows/Next");
        Assert.NotEqual(before, page.IconData.Id);
        game.Driver.Tap("自動で選ぶ");
        game.Driver.Tap("育成する");
        game.Driver.WaitUntil(() => UnitOf(page).IsLevelMax, "the next unit grows in the same window");
        // The two stories are offered one after the other, and each question has to be answered
        // before the window can be closed.
        foreach (string story in (string[])["百、数えるあいだ", "いちばんのり"])
        {
            game.Driver.WaitFor($"「{story}」を読みますか？");
            game.Driver.Tap("やめる");
        }
        game.Driver.Tap("WindowBase/Close");
        // The page has moved on since the last comparison, so the id is taken again before the
        // arrow of the page itself is tried.
        before = page.IconData.Id;
        game.Driver.Tap("Next");
        Assert.NotEqual(before, page.IconData.Id);
    }

    [Fact]
    public void The_pages_of_each_unit_show_what_it_can_do_and_could_learn()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("ユニット", "しぼる", "小さい順", "射程", "WindowBase/Decide");
        game.Driver.WaitFor("射程");
        Assert.DoesNotContain("-1", game.Driver.Texts());
        game.Driver.Tap("くわしく見る");
        var page = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        var own = game.Driver.WaitFor("Abilities/Own");
        game.Driver.Tap("覚醒");
        // The lanterns are collected once, because the dialog stays open while the page goes from
        // unit to unit and only their content changes.
        var lanterns = game.Driver.WaitFor<AwakeAbilityDialog>().Object.GetAllBelow<AwakeLantern>().ToList();
        // The ids themselves aren't needed. The loop only makes as many steps as there are units,
        // so that going round by one each time reaches them all.
        foreach (int _ in UserData.Instance.GetAllUnitInvIds())
        {
            page.OnShiftButton(1);
            // One frame passes so that the labels belong to the new unit before they are read.
            game.Driver.Frames(1);
            Assert.All(lanterns, static lantern => AssertIsTold(lantern.Object.Find("Effect")!.Get<TextLabel>()!));
            var labels = own.GetAllBelow<TextLabel>().Where(static label => label.Object.IsEffective).ToList();
            // The texts are joined because the name of an ability may be only a part of a label,
            // or stand in any of them.
            string told = string.Concat(labels.Select(static label => label.Text));
            Assert.All(UnitOf(page).GetOwnAbilityList(), ability => Assert.Contains(ability.GetName(), told));
            Assert.All(labels, AssertIsTold);
        }
        // Every unit has been looked at by now, so none may still be marked as new.
        Assert.DoesNotContain(UserData.Instance.GetAllCharaIds(), UserData.Instance.IsNewcomer);

        // One slot is borrowed to show each attachable ability in turn. Setup only fills the view,
        // so no unit has to wear them, and the callback does nothing.
        var slot = page.Object.GetBelow<cUnitSubSkillView>()!;
        slot.Object.IsActive = true;
        foreach (int id in AbilityDataBase.Instance.GetPossessAttachAbilityIds())
        {
            slot.Setup(0, isOpen: true, AbilityDataBase.Instance.GetAttachAbilityData(id), isSame: false,
                static (_, _) => { });
            Assert.All(slot.Object.Find("Worn")!.GetAllBelow<TextLabel>(), AssertIsTold);
        }

        // A label passes if it has a text and the driver has nothing to say about a lack of room,
        // which it reports as null.
        static void AssertIsTold(TextLabel label)
        {
            Assert.NotEmpty(label.Text);
            Assert.Null(Driver.DescribeLackOfRoom(label));
        }
    }

    [Fact]
    public void Without_room_for_more_units_the_player_is_led_to_the_list_of_units()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // The page is opened directly, which spares the test from filling the player's room for
        // units.
        WindowPageManager.Instance.OpenDialog<WindowUnitPossessLimitPage>("UI/Unit/Unit_PossessLimit.prefab", null);
        game.Driver.WaitFor<WindowUnitPossessLimitPage>();
        game.Show("unit-limit");
        game.Driver.Tap("ユニットへ");
        game.Driver.WaitFor<cUnitStatePageUnitSelect>();
        // Being led to the list also has to close the page that led there.
        Assert.False(WindowPageManager.Instance.IsOpened(typeof(WindowUnitPossessLimitPage)));
    }

    [Fact]
    public void The_details_of_a_unit_that_the_filter_hides_can_be_opened_among_two_thousand()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        int[] cards = [.. UserData.Instance.GetAllCharaIds()];
        // The cards are dealt out in turn: with 50 cards, units 0, 50 and 100 would share the
        // first one. The inventory ids are consecutive, and the experience grows by 37 from unit
        // to unit, so that copies of a card differ.
        UserData.Instance.SetUnitData([.. Enumerable.Range(0, 2000).Select(i =>
            new PlayerUnit { invId = 5_000_000 + i, cardId = cards[i % cards.Length], totalExp = 37 * i })]);
        game.Driver.Tap("ユニット");
        var list = game.Driver.WaitFor<HomeSummonIconController>();
        game.TapThrough("しぼる", "Tabs/Filter", "火", "WindowBase/Decide");
        game.Driver.WaitUntil(
            () => Shown(list).All(static unit => unit.AttributeId == 1), "only those of fire are left");

        // This searches all data of the list and not only what Shown returns. A unit with
        // attribute 2 can't pass the filter, which has left only those with attribute 1.
        var hidden = list.IconKeysDatas.OfType<cIconKeysDataUnit>().First(static unit => unit.AttributeId == 2);
        // The details are requested by a change of state, since a hidden unit has no icon to tap.
        SceneChanger.Instance.GetNowScene().ChangeState(new UnitStateController.StateCmd(
            UnitStateController.MainState.Reinforce, (PlayerData)hidden.UnitData, openDetail: true));
        game.Driver.WaitFor<cPopupUnitLevelUp>();
        var page = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>();
        Assert.Equal(hidden.UnitData.Id, page.IconData.UnitData.Id);

        // The list is looked up again, also among inactive objects, because it may be hidden
        // behind the page and needn't be the same one as before the change of state.
        list = SceneObject.FindAnywhere<cUnitStatePageUnitSelect>(withInactive: true)!.Object
            .GetBelow<HomeSummonIconController>()!;
        var all = Shown(list);
        // Equal counts show that the filter no longer hides anything, so the arrows lead through
        // all units.
        Assert.Equal(UserData.Instance.GetAllPossUnitData().Count, all.Count);
        int place = all.FindIndex(unit => unit.Id == page.IconData.Id);
        game.Driver.Tap("WindowBase/Close");
        game.Driver.Tap("Next");
        // The remainder leads from the last unit back to the first: with 2000 units, place 1999 is
        // followed by 0.
        var next = all[(place + 1) % all.Count];
        Assert.Equal(next.Id, page.IconData.Id);
        game.Driver.Press(Key.Escape);
        // The pattern also fails on null, so the wait goes on while there is no icon for the unit.
        game.Driver.WaitUntil(() => list.GetIcon(next) is { Object.IsEffective: true, Data.Selected: true },
            "the unit that was seen last is selected and can be seen");
    }

    [Fact]
    public void A_look_at_the_help_does_not_move_the_list_of_units()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("ユニット");
        var place = game.Driver.WaitForTouch("Units/View/Content/Icon_SlotObject");
        // The wheel moves the list away from its beginning, where Y is 1. The check below makes
        // sure of it, because an unmoved list would pass the comparison at the end as well.
        game.Driver.Host.Pointers.Queue.TurnWheel(place, new Vector2(0f, -4f));
        game.Driver.Wait(1f);
        var list = game.Driver.WaitFor<cPoolingScroll>();
        var before = list.GetScrollPos();
        Assert.NotEqual(1f, before.Y);
        game.TapThrough("Title/Help", "閉じる");
        game.Driver.Wait(1f);
        Assert.Equal(before, list.GetScrollPos());
    }

    [Theory, InlineData("来た順"), InlineData("クラス")]
    public void A_list_of_units_that_was_sorted_shows_the_first_ones(string sorting)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("ユニット");
        var place = game.Driver.WaitForTouch("Units/View/Content/Icon_SlotObject");
        game.Driver.Host.Pointers.Queue.TurnWheel(place, new Vector2(0f, -4f));
        game.Driver.Wait(1f);
        // The selected unit stands near the end then, also among those of its class.
        game.TapThrough("しぼる", sorting, "WindowBase/Decide");
        game.Driver.Wait(1f);
        // Sorting has to bring the list back to its beginning, which is 1.
        Assert.Equal(1f, game.Driver.WaitFor<cPoolingScroll>().GetScrollPos().Y);
    }

    [Fact]
    public void A_level_up_that_unlocks_a_story_offers_to_read_it()
    {
        const int Botan = 5;
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Botan}");
        // The fireflies are given before the window opens, so that the automatic choice can use
        // them.
        game.Give("wallet.unit_exp.firefly_l", 90);
        SceneChanger.Instance.GetNowScene().ChangeState(new UnitStateController.StateCmd(
            UnitStateController.MainState.Reinforce, GameDataFactory.Instance.CreatePlayerData(Botan),
            openDetail: true));
        game.TapThrough("自動で選ぶ", "育成する");
        game.Driver.WaitFor("「ボタンのボタン」を読みますか？");
        // The unit is read after the level-up, so the label is compared with the level reached and
        // not with the one before.
        var botan = GameDataFactory.Instance.CreatePossUnitFromInvId(UserData.Instance.GetUnitIdToInvId(Botan))!;
        Assert.Equal($"{botan.Level} / {botan.MaxLevel}",
            game.Driver.Find("Night/Words/Level")!.Get<TextLabel>()!.Text);
        game.Show("level-up-story");
        game.Driver.Tap("やめる");
        game.Driver.Tap("WindowBase/Close");
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<cPopupUnitLevelUp>() == null, "nothing else is asked");
    }

    [Fact]
    public void Support_units_have_their_own_sorting_and_filter()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        // The unit needs room for skill level 5, so one with a lower maximum is passed over. Last
        // throws if there is none.
        var raised = UserData.Instance.GetAllPossBomData().Last(static bom =>
            GameDataFactory.Instance.CreatePossBomFromInvId(bom.InvId)!.MaxSkillLevel >= 5);
        UserData.Instance.SetBomData([new PlayerUnit { invId = raised.InvId, cardId = raised.CharaId,
            skillLevels = [5] }]);
        // The slot names the support unit by its inventory id. Without this team, the filter for
        // those in the deck would leave nothing.
        UserData.Instance.SetFormationData([new PlayerTeam(
            new api.Composition { no = 1, slots = [$"B0:{raised.InvId}"] })]);
        game.Driver.Tap("ユニット");
        game.Driver.Tap("サポート");
        var list = game.Driver.WaitFor<cUnitStatePageUnitSelect>().Object.Find("All/Panel/Supports")!
            .Get<HomeSummonIconController>()!;
        // The pattern asks for at least two entries, so the unit can't be the first merely because
        // it is alone.
        game.Driver.WaitUntil(() => Shown(list) is [var first, _, ..] && first.Id == raised.InvId,
            "the one with the highest skill is the first");
        game.TapThrough("しぼる", "Tabs/Filter", "編成中", "WindowBase/Decide");
        game.Driver.WaitUntil(() => Shown(list).Count == 1, "only the one in the deck is left");
        game.Show("supports-filtered");
        game.Driver.Tap("All/Panel/Tabs/Units");
        game.Driver.WaitUntil(() => !list.Object.IsActive, "the units are back");
    }

    [Fact]
    public void A_locked_unit_is_still_locked_after_a_restart()
    {
        // Declared outside the block, because the id is compared in the second game, after the
        // first one has been disposed of.
        int locked;
        using (var first = new PlayedGame(Folder))
        {
            first.GoHome();
            first.Driver.Tap("ユニット");
            // Lock, unlock and lock again leave the unit locked. If both taps of a pair counted,
            // they would cancel each other out. The pause at the end of each round keeps the next
            // pair from being taken for more clicks of the same one.
            foreach (string told in (string[])["ロックしました", "ロックを外しました", "ロックしました"])
            {
                // A double click counts as one.
                var place = first.Driver.WaitForTouch("Who/Unit/Lock");
                first.Driver.Tap(place);
                first.Driver.Tap(place);
                first.Driver.WaitFor(told);
                first.Driver.Wait(0.6f);
            }
            // Single throws unless exactly one unit is locked, so it also checks that the taps
            // reached no other.
            locked = UserData.Instance.GetAllUnitInvIds().Single(UserData.Instance.IsLocked);
            first.Driver.Wait(3f);
            first.Show("unit-locked");
        }

        // The second game starts on the same folder, so what it knows about the lock comes from
        // what the first one has stored there.
        using var game = new PlayedGame(Folder);
        game.GoHome();
        game.Driver.Tap("ユニット");
        var list = game.Driver.WaitFor<HomeSummonIconController>();
        game.TapThrough("しぼる", "Tabs/Filter");
        // The wheel brings the choice of unlocked units into reach, further down among the
        // filters.
        game.Driver.Host.Pointers.Queue.TurnWheel(Screen.Size * 0.5f, new Vector2(0f, -8f));
        game.TapThrough("アンロック", "WindowBase/Decide");
        int others = UserData.Instance.GetAllPossUnitData().Count - 1;
        game.Driver.WaitUntil(() => Shown(list).Count == others, "one is left out");
        Assert.DoesNotContain(Shown(list), unit => unit.Id == locked);
    }

    /// <param name="clicks">Some players click three or four times.</param>
    /// <param name="frames">The time between the clicks, in addition to that of the driver.</param>
    [Theory, InlineData(2, 3), InlineData(2, 6), InlineData(4, 0)]
    public void Quick_clicks_do_not_close_the_window_that_the_first_one_opens(int clicks, int frames)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("くわしく見る");
        // The place is kept, so the later clicks land on the same spot, whatever has opened there
        // in the meantime.
        var button = game.Driver.WaitForTouch("レベルアップ");
        for (int i = 0; i < clicks; i++)
        {
            game.Driver.Tap(button);
            game.Driver.Frames(frames);
        }
        game.Driver.Wait(2f);
        // Exactly one button means that the window has neither been closed again nor been opened
        // twice.
        Assert.Single(game.Driver.FindAll("WindowBase/Grow"));
    }

    [Fact]
    public void A_unit_that_was_opened_twice_does_not_take_the_tabs_away()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.TapThrough("ユニット");
        // This happens with two quick clicks where the page takes long to load.
        var button = game.Driver.WaitFor("くわしく見る").GetAbove<Button>()!;
        button.Press();
        button.Press();
        game.Driver.Wait(1f);
        // The tabs have to be there after going back, or the last tap would find nothing.
        game.TapThrough("BackButton", "BackButton", "ホーム");
    }

    [Fact]
    public void The_skill_and_the_ability_of_a_support_unit_can_be_raised()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.Driver.Tap("ユニット");
        game.Driver.Tap("サポート");
        game.Driver.Tap("くわしく見る");
        var page = game.Driver.WaitFor<HomeWindowPageBomDetail>();
        // The second half of a double press doesn't pay for what the first one has asked about.
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Enter);
        // The pause is short enough for the second Enter to count as part of a double press.
        game.Driver.Wait(0.35f);
        game.Driver.Press(Key.Enter);
        game.Driver.Wait(1f);
        Assert.Equal(1, UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.Skills[0].Level);
        game.Driver.WaitFor<BomSkillDialog>();
        game.Show("support-raise");

        // Neither does Enter right after a click, because nobody has read the price yet.
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        game.Driver.Tap("Raise/Skill");
        game.Driver.Wait(0.15f);
        game.Driver.Press(Key.Enter);
        game.Driver.Wait(1f);
        Assert.Equal(1, UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.Skills[0].Level);

        // Nor does it pay right after a click or Escape has closed a window in front of the price.
        foreach (bool isClick in (bool[])[true, false])
        {
            // A long press describes a material as well as a tap.
            game.Driver.Hold("Costs/Cost/Icon", seconds: isClick ? 0f : 1f);
            game.Driver.WaitFor<WindowSimpleDetailPage>();
            game.Driver.Wait(1f);
            if (isClick) game.Driver.Tap("閉じる");
            else game.Driver.Press(Key.Escape);
            // Enter follows as soon as the window has closed, since a longer pause would make it a
            // deliberate press.
            game.Driver.WaitUntil(static () => !WindowPageManager.Instance.IsPlayingPage(), "the window has closed");
            game.Driver.Press(Key.Enter);
            game.Driver.Wait(1f);
            Assert.Equal(1, UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.Skills[0].Level);
        }
        game.Driver.Tap("Decide");
        game.Driver.WaitUntil(() => UserData.Instance.GetPossBomFromInvId(page.IconData.Id)!.Skills[0].Level == 2,
            "its skill has risen");
        // The parent of the text is the whole ribbon, and no other text may lie behind it once it
        // has unfolded.
        var ribbon = game.Driver.WaitFor("レベルアップ！").Parent!;
        game.Driver.Wait(0.5f);
        Assert.Empty(game.Driver.FindTextsBehind(ribbon));
        game.Driver.Wait(3f);
        game.Show("support-detail");
    }

    [Fact]
    public void The_page_of_a_unit_has_arrows_when_they_lead_to_another_one()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // With a single support unit there is nowhere to go, so the arrow must not exist.
        game.Give("bom.201");
        game.TapThrough("ユニット", "サポート", "くわしく見る");
        game.Driver.WaitFor("サポート詳細");
        Assert.Null(game.Driver.Find("Arrows/Next"));
        game.Driver.Press(Key.Escape);

        game.Give("bom.202");
        // The way leads through the home again, so that the page is opened anew with both support
        // units.
        game.TapThrough("ホーム", "ユニット", "サポート", "くわしく見る");
        game.Driver.WaitFor("サポート詳細");
        Assert.True(game.Driver.CanTouch("Arrows/Next"));
    }

    /// <summary>
    /// The filter marks entries with Exclude and leaves them in the list, so they are skipped here.
    /// The order of the list is kept, which the checks of sorting and of neighbours need.
    /// </summary>
    static List<cIconKeysDataUnit> Shown(HomeSummonIconController list) =>
        [.. list.IconKeysDatas.OfType<cIconKeysDataUnit>().Where(static unit => !unit.Exclude)];

    /// <summary>
    /// The id of the page's icon is an inventory id, and the unit has to be owned.
    /// </summary>
    static PlayerData UnitOf(HomeWindowPageUnitDetailRework page) =>
        GameDataFactory.Instance.CreatePossUnitFromInvId(page.IconData.Id)!;

    /// <summary>
    /// Adds up all kinds of fireflies, so it doesn't matter which of them the automatic choice
    /// spends.
    /// </summary>
    static long Fireflies() =>
        cWalletManager.Instance.GetPossessDataList("unit_exp").Values.Sum(static jar => jar.Value);
}
