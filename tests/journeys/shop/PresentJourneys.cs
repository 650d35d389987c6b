/*
 * Plays the window of presents: receiving one or all, sorting, filtering, expiry, and the tickets
 * that lead on to a draw or a choice of units. The tests go home first, then use Arrange to post
 * or change presents in the player's data, and only then open the window and tap through it.
 * Results are checked on the screen and in the client's data, such as the wallet and the owned
 * units. OpenTicket and LetExpire prepare the situations that several tests share.
 */
using kvo.client;
using kvo.client.account;
using kvo.client.flow;
using kvo.client.gacha;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys.shop;

public sealed class PresentJourneys
{
    const string Potion = "wallet.potion.ramune_s";

    [Fact]
    public void All_presents_can_be_received_at_once_as_long_as_there_is_room()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // There is room for each of the two potions, but not for both.
        game.Give(Potion, 998 - (int)Owned());
        // The player now owns 998 potions, so the first of these two brings the limit of 999 and
        // the second has to stay. With 99 presents of gold that makes 101, one more than the 100
        // that can be taken at once.
        game.Arrange(static call =>
        {
            for (int i = 0; i < 99; i++) call.Delivery.Post("wallet.point.gold", 10, $"{i + 1}つめ");
            call.Delivery.Post(Potion, 1);
            call.Delivery.Post(Potion, 1);
        });
        long gold = PlayerValues.Gold;
        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor<HomeWindowPagePresent>();
        game.Driver.WaitFor("100"); // no more can be received at once
        game.Show("presents");

        game.Driver.Tap("一括で受け取る");
        game.Driver.WaitFor<WindowPageRewardItemsViewPopup>();
        game.Driver.WaitFor("次のものを手に入れました。\n持ちきれない分は、あとで受け取れます。");
        game.Show("presents-taken");
        game.Driver.Tap("OK");
        game.Driver.WaitFor("持ち物がいっぱいです");
        game.Show("presents-left");
        // All 99 presents of gold would bring 990. The check asks for 960, so up to three of them
        // may be left over when other presents take places among the hundred.
        Assert.True(PlayerValues.Gold >= gold + 960);
        Assert.Equal(999, Owned());

        game.Driver.Tap("履歴");
        game.Driver.WaitFor("受け取った日");
        game.Show("presents-history");
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor("まとめて受け取れる数");
    }

    [Fact]
    public void A_ticket_gives_the_unit_that_the_player_chooses()
    {
        using var game = new PlayedGame();
        OpenTicket(game);
        game.Show("select-ticket");
        game.Driver.Tap("くわしく見る");
        game.Driver.Tap("Arrows/Next");
        // Turns to another unit in the detail view. The choice must follow, so the name read there
        // is expected again in the confirmation after the return to the ticket.
        game.Driver.Tap("Arrows/Next");
        game.Driver.Wait(1f);
        string name = SceneObject.FindAnywhere<HomeWindowPageUnitDetailRework>()!.IconData.UnitData.Name;
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<WindowPageUnitSelectTicket>();
        game.Driver.Wait(1f);
        game.Driver.Tap("決定");
        game.Driver.WaitFor<WindowExchangeDetail>();
        Assert.Contains(game.Driver.Texts(), text => text.Contains(name));
        game.Show("select-ticket-sure");
        // Units that the player doesn't have are shown without a level.
        Assert.Null(game.Driver.Find("68"));
        // Counted just before the exchange, so that exactly one more unit is expected afterwards.
        int units = UserData.Instance.GetAllPossUnitData().Count;
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor<WindowPageUnitAcquisition>();
        Assert.Equal(units + 1, UserData.Instance.GetAllPossUnitData().Count);
        Assert.Equal(0, cWalletManager.Instance.GetValue("sel_ticket", "sr_first"));
    }

    /// <param name="way">The buttons that the player presses on the next morning.</param>
    [Theory]
    [InlineData("wallet.ticket.gacha_sr", "受け取る"), InlineData("wallet.sel_ticket.sr_first", "Buttons/Exchange")]
    public void A_ticket_stays_among_the_presents_when_the_day_changes_before_its_use(string ticket, string way)
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(call => call.Delivery.Post(ticket, 1));
        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor("受け取る");
        // The ticket for a draw is used by the button in the list itself. The ticket for a choice
        // first needs that button and then a decision, which lead to the window whose button is
        // pressed on the next day.
        if (way != "受け取る") game.TapThrough("受け取る", "決定");
        // The button must be there before the day changes, so that the tap comes from a window of
        // the day before.
        game.Driver.WaitForTouch(way);
        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap(way);
        game.Driver.WaitFor(cMessageExpand.GetText(eMessage.GAME_DATE_CHANGED));
        // Looks into the player's data and not at the screen: the refused use must not have
        // consumed the ticket.
        game.Arrange(call => Assert.Contains(call.Player.Presents, present => present.Rid == ticket));
    }

    [Fact]
    public void Escape_skips_the_animation_of_a_draw_and_leaves_the_presents_open()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // One of the three tickets is drawn, which leaves the two that the last message speaks of.
        game.Arrange(static call => call.Delivery.Post("wallet.ticket.gacha_sr", 3));
        game.Driver.Tap("プレゼント");
        // The place is kept, so that the second tap lands on the same spot although the animation
        // now covers the button.
        var receive = game.Driver.WaitForTouch("受け取る");
        game.Driver.Tap(receive);
        game.Driver.WaitFor<GachaStagePlayer>();
        // The second half of a double click doesn't skip it.
        game.Driver.Tap(receive);
        game.Driver.WaitFor<GachaStagePlayer>();
        game.Driver.Press(Key.Escape);
        // The second half of a double press doesn't skip the unit, whom nobody has seen yet.
        game.Driver.Frames(8);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        // The page of the unit must still be there a second after the second press of Escape.
        Assert.NotNull(SceneObject.FindAnywhere<WindowPageUnitAcquisition>());
        Assert.True(WindowPageManager.Instance.IsOpened(typeof(HomeWindowPagePresent)));
        game.TapThrough("Buttons/Skip", "OK");
        game.Driver.WaitFor("のこりの2枚は、メニューの\n「アイテム」から使えます");
        game.Show("presents-tickets");
    }

    [Fact]
    public void After_a_failed_draw_nothing_waits_for_its_result()
    {
        // The draw fails on purpose, so this game is told to expect trouble.
        using var game = new PlayedGame { ExpectsTrouble = true };
        game.GoHome();
        game.Give("wallet.ticket.gacha_sr");
        // The fault is a copy limited to the path of the draw.
        game.Game.Server.Options.Faults.Add(Fault.Broken with { Path = "gacha/draw" });
        // The routine is kept, so that the test can see after the return to the title that it has
        // ended and isn't still waiting for an answer.
        var play = CanvasManager.Instance.StartRoutine(SimpleGachaPlay.PlayTicket("gacha_sr"))!;
        game.Driver.Tap("タイトルへ");
        game.Driver.WaitFor<TitleScene>();
        Assert.False(play.IsRunning);
    }

    [Fact]
    public void Who_chooses_a_unit_until_the_ticket_has_expired_is_told_so()
    {
        using var game = new PlayedGame();
        OpenTicket(game);
        // A negative time puts the expiry a minute into the past while the choice is already open,
        // so the player learns of it only when exchanging.
        LetExpire(game, seconds: -60);
        game.Driver.Tap("決定");
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor("期限が過ぎました");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(() => game.Driver.Find("はじまりのえらべる券") == null, "the ticket has gone from the list");
    }

    [Fact]
    public void Who_receives_all_presents_after_they_have_expired_is_told_so()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(static call => call.Delivery.Post("wallet.point.gold", 10));
        // A minute remains when the window opens, so the present is still listed. The two minutes
        // skipped below go past its end before the tap.
        LetExpire(game, seconds: 60);
        game.Driver.Tap("プレゼント");
        game.Driver.WaitForTouch("一括で受け取る");
        game.Game.Host.Skip(TimeSpan.FromMinutes(2));
        game.Driver.Tap("一括で受け取る");
        game.Driver.WaitFor("期限が過ぎました");
        game.Driver.WaitFor("プレゼントは、ありません");

        // What the grey button says leaves the heading free.
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        game.Driver.Tap("一括で受け取る");
        // Finds the toast that carries the text, because the check needs the whole plate and not
        // just the label.
        var refusal = game.Driver.WaitFor("まとめて受け取れるものは、ありません").GetAbove<ToastObject>()!;
        game.Driver.Wait(0.3f);
        Assert.Empty(game.Driver.FindTextsBehind(refusal.Object));
        game.Show("presents-none");
    }

    [Fact]
    public void Presents_can_be_sorted_by_date_in_both_directions()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Sets the new present a minute apart from those already there, so that sorting by date
        // has a clear result.
        game.Game.Host.Skip(TimeSpan.FromMinutes(1));
        game.Arrange(static call => call.Delivery.Post("wallet.point.gold", 777));
        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor("×777");
        // The highest number belongs to the present posted last. It must stand first before the
        // order is changed, and last afterwards.
        int newest = Rows().Max();
        Assert.Equal(newest, Rows()[0]);
        game.TapThrough("しぼる", "小さい順", "決定");
        game.Driver.WaitUntil(() => Rows()[^1] == newest, "the newest stands last");

        // Sorts the rows by their height on the screen, highest first, since the search needn't
        // return them in the order the player sees. Index 0 is the top row.
        static int[] Rows() => [.. SceneObject.FindAllAnywhere<cPresentListContent>()
            .OrderByDescending(static row => row.Place.Position.Y).Select(static row => row.PresentData.no)];
    }

    [Fact]
    public void A_filter_that_hides_all_presents_is_named_as_the_reason()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(static call =>
        {
            call.Delivery.Post("wallet.point.gold", 10);
            call.Delivery.Post(Potion, 1);
        });
        // The filter shows only gold, so receiving everything takes the gold and leaves the potion
        // hidden. The empty list must then blame the filter and not say that there are no
        // presents.
        game.TapThrough("プレゼント", "しぼる", "Tabs/Filter", "ゴールド", "WindowBase/Decide", "一括で受け取る", "OK");
        game.Driver.WaitFor("条件に合うものがありません");
        game.Show("presents-hidden");
    }

    [Fact]
    public void A_unit_and_a_costume_can_be_received_from_the_presents()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(static call => call.Delivery.Post("unit.28", 1));
        game.Driver.Tap("プレゼント");
        game.Driver.Tap("一括で受け取る");
        game.Driver.WaitFor("Who/New");
        // The list behind the new unit must already be empty while that unit is still being shown.
        Assert.NotNull(game.Driver.Find("プレゼントは、ありません"));
        game.Driver.Tap("Buttons/Skip");
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Tap("OK");
        game.Driver.WaitFor("プレゼントは、ありません");
        game.Driver.Press(Key.Escape);

        // The same unit comes a second time, now with a costume, and must no longer be marked as
        // new.
        game.Arrange(static call =>
        {
            call.Delivery.Post("unit.28", 1);
            call.Delivery.Post("item.unit_skin.28_1", 1);
        });
        game.Driver.Tap("プレゼント");
        game.Driver.Tap("一括で受け取る");
        game.Driver.WaitFor<WindowPageUnitAcquisition>();
        game.Driver.WaitFor("キリ");
        // The name is awaited first, so the mark is missed on a page that is already filled in.
        Assert.Null(game.Driver.Find("Who/New"));
        Assert.True(UserData.Instance.HasSkin(28, 1));
    }

    /// <summary>
    /// The wallet takes the kind and the name separately, where the constant for posting joins them
    /// after a prefix.
    /// </summary>
    static long Owned() => cWalletManager.Instance.GetValue("potion", "ramune_s");

    /// <summary>
    /// Gives all presents of the player the same expiry, counted in seconds from the current time
    /// of the call; a negative number means that they have expired already. ToList takes a copy, so
    /// that the changes don't disturb the loop.
    /// </summary>
    static void LetExpire(PlayedGame game, int seconds) => game.Arrange(call =>
    {
        foreach (var present in call.Player.Presents.ToList())
            call.Player.Presents.Change(present.No).ExpiresAt = call.Now + seconds;
    });

    /// <summary>Posts a ticket to a new player and opens it, which shows the units to choose from.</summary>
    static void OpenTicket(PlayedGame game)
    {
        game.GoHome();
        game.Arrange(static call => call.Delivery.Post("wallet.sel_ticket.sr_first", 1));
        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor("はじまりのえらべる券");
        game.Driver.Tap("Accept/Receive");
        game.Driver.WaitFor<WindowPageUnitSelectTicket>();
        // Lets the window settle, so that callers can tap in it at once.
        game.Driver.Wait(1f);
    }
}
