/*
 * Plays the bingo event through its screens, once to a full sheet and once past the end of the
 * event. The journeys tap as a player would, and then compare what the client holds in UserData,
 * PlayerValues and the wallet. Open and Points read that state afresh at each use, so the waits
 * and loops can follow it. Draw and Receive wrap the repeated taps, and Ready holds the next tap
 * back while a cover is still up.
 */
using kvo.client;
using kvo.client.events;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.ui;
using kvo.database;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.ui;

namespace kvo.journeys.events;

public sealed class BingoJourneys
{
    [Fact]
    public void Bingo_numbers_can_be_drawn_and_chosen_until_the_sheet_is_complete()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        // The presents are emptied first, so that a badge seen later can only come from the ticket
        // that finds no room. ToList takes a copy, because archiving may change the list that is
        // being walked.
        game.Arrange(static call =>
        {
            foreach (var present in call.Player.Presents.ToList()) call.Delivery.Archive(present);
        });
        // Leaving the home and coming back lets it show the emptied presents before the badge is
        // looked for.
        game.TapThrough("ショップ", "ホーム");
        Assert.Null(driver.Find("Present/Badge"));
        game.Give("wallet.ticket.bingo", 100);
        driver.Tap("ビンゴ");
        driver.WaitFor<BingoPage>();
        driver.Wait(1f);
        game.Show("bingo-new");

        driver.Tap("Menu_Bingo/Draw");
        driver.Wait(0.8f);
        game.Show("bingo-drawn");
        driver.WaitUntil(() => Open == 1, "the number opens");
        // Draws go on until five points are there, the price of one chosen number.
        for (int draws = 1; Points < 5; draws++) Draw(game);

        Ready(game);
        // Points for 35 numbers are enough in the worst case, since at least one of the 36 is
        // already open.
        game.Give("wallet.point.bingo_pt", 35 * 5);
        driver.Tap("Menu_Bingo/Choose");
        game.Show("bingo-choose");
        // Escape only ends the choice.
        driver.Press(Key.Escape);
        driver.Tap("Menu_Bingo/Choose");
        // The count before the tap is kept in open, so the wait ends when this choice has arrived.
        // With 30 open, it waits for 31.
        for (int open = Open; open < 36; open++)
        {
            driver.Tap("Selectable");
            driver.WaitFor<BingoNumSelectWindow>();
            if (open == 30) game.Show("bingo-question");
            driver.Tap("開ける");
            driver.WaitUntil(() => Open > open, "the chosen number opens");
            if (open == 30) game.Show("bingo");
            Ready(game);
        }
        game.Show("bingo-complete");
        Assert.False(driver.WaitFor("Menu_Bingo/Draw").Get<Button>()!.Interactable);

        long gold = PlayerValues.Gold;
        Receive(game, "Lines/Row2/Reward/Icon");
        Assert.Equal(gold + 3000, PlayerValues.Gold);
        // There is no room for the ticket among the rewards, so it waits with the presents.
        game.Give("wallet.ticket.gacha_sr", 99);
        // The full stack of 99 tickets must be in place before this reward is taken, or the badge
        // at the end would not appear.
        Receive(game, "Whole/Reward/Icon");
        Assert.Equal(1, cWalletManager.Instance.CreateIconData("item", "item.spapp.ssr")?.GetPossNum());
        game.Show("bingo-received");

        driver.Tap("Footer/Home");
        driver.WaitUntil(static () => SceneObject.FindAnywhere<BingoPage>() == null, "the home leads back");
        driver.WaitFor("Present/Badge");
        driver.Tap("ビンゴ");
        driver.WaitFor<BingoPage>();
        driver.WaitFor("Whole/Reward/Done");
    }

    [Fact]
    public void A_number_that_is_chosen_after_the_end_of_the_bingo_only_brings_a_message()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Give("wallet.point.bingo_pt", 5);
        driver.Tap("ビンゴ");
        driver.WaitFor<BingoPage>();
        driver.Wait(1f);
        driver.Tap("Menu_Bingo/Choose");
        driver.Tap("Selectable");
        driver.WaitFor<BingoNumSelectWindow>();

        // A constant can be used inside the static lambda below, which couldn't capture a local
        // variable.
        const string Yesterday = "2020/01/01 05:00:00";
        // The window is already open when the term ends, in the client's table and in the server's
        // data alike.
        MasterData.Table<cBingoTable>(MasterDataTables.FILE_NAME_BINGO_DATA).table[0].end_dt = Yesterday;
        game.Arrange(static call => call.Data.Bingo.table[0].end_dt = Yesterday);
        driver.Tap("開ける");
        driver.WaitFor<WindowMessagePopup>();
        driver.Wait(1f);
        game.Show("bingo-over");
        driver.Tap("閉じる");
        driver.WaitUntil(static () => SceneObject.FindAnywhere<BingoPage>() == null, "the page closes");
        Assert.IsType<HomeScene>(SceneChanger.Instance.GetNowScene());
        // The five points are still there, so the refused choice has cost nothing.
        Assert.Equal(5, Points);
    }

    /// <summary>
    /// Turns 0 to 35 into the two indices of a six by six sheet: 13 becomes 2 and 1.
    /// </summary>
    static int Open => Enumerable.Range(0, 36).Count(static i => UserData.Instance.BingoState!.IsClear(i / 6, i % 6));
    static long Points => cWalletManager.Instance.GetValue("point", "bingo_pt");

    static void Draw(PlayedGame game)
    {
        // Read before the tap, as the wait below needs the old number to notice the payment.
        long tickets = cWalletManager.Instance.GetValue("ticket", "bingo");
        game.Driver.Tap("Menu_Bingo/Draw");
        game.Driver.WaitUntil(() => cWalletManager.Instance.GetValue("ticket", "bingo") < tickets, "a ticket is paid");
        Ready(game);
    }

    /// <summary>Waits until all rewards were shown.</summary>
    static void Ready(PlayedGame game) => game.Driver.WaitUntil(
        static () => !CanvasCoverManager.Instance.IsAnyCoverCalled, "it has been shown");

    static void Receive(PlayedGame game, string icon)
    {
        game.Driver.Tap(icon);
        game.Driver.WaitFor<WindowPageRewardItemViewBase>();
        game.Driver.Wait(1f);
        game.Driver.Tap("OK");
        game.Driver.Wait(1f);
    }
}
