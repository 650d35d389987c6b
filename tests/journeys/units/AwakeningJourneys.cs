/*
 * Follows awakening points through the client's pages and reads them back from the player's data
 * with Points. One test spends a fruit and a point and then resets for gold. The other lets a
 * festival begin while the question is already on screen, and expects a refusal on both pages that
 * offer the exchange. For that, HoldOnce must give the client's and the server's copies of the
 * event the same times before the clock is moved.
 */
using kvo.client;
using kvo.client.flow;
using kvo.client.player;
using kvo.client.ui;
using kvo.client.units;
using kvo.database;
using kvo.engine.input;
using kvo.engine.text;

namespace kvo.journeys.units;

public sealed class AwakeningJourneys
{
    [Fact]
    public void A_fruit_awakens_an_ability_and_gold_resets_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        foreach (string rarity in (string[])["ssr", "sr", "hr"]) game.Give($"item.spapp.{rarity}", 3);
        game.Driver.Tap("ユニット");
        game.Driver.Tap("くわしく見る");
        // The unit is whichever one the page opened with. Its id is kept so that Points can look
        // at the same unit throughout.
        int unit = game.Driver.WaitFor<HomeWindowPageUnitDetailRework>().IconData.Id;
        game.Driver.Tap("覚醒");
        game.Driver.WaitFor<AwakeAbilityDialog>();
        game.Show("awakening-first");

        game.Driver.Tap("使う");
        game.Show("awakening-fruit");
        game.Driver.Tap("はい");
        // The fruit adds a point but doesn't spend it: 0 used of 1.
        game.Driver.WaitUntil(() => Points(unit) == (0, 1), "there is a point");
        // The effect is read before the tap, as the question that follows has to repeat this text.
        string effect = game.Driver.WaitFor("Lantern1/Effect").Get<TextLabel>()!.Text;
        game.Driver.Tap("Lantern1");
        Assert.Contains(effect, game.Driver.WaitFor<WindowMessagePopup>().Object.GetAllBelow<TextLabel>()
            .Select(static label => label.Text).FirstOrDefault(text => text.Contains("覚醒しますか")));
        game.Show("awakening-question");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(() => Points(unit) == (1, 1), "the ability is awake");
        game.Show("awakening");

        game.Give("wallet.point.gold", 500);
        // Read after the gift and before the reset, so that the difference is the price of the
        // reset alone, 500.
        long gold = PlayerValues.Gold;
        game.Driver.Tap("リセット");
        game.Driver.Tap("はい");
        game.Driver.WaitUntil(() => Points(unit) == (0, 1), "the point is free again");
        Assert.Equal(gold - 500, PlayerValues.Gold);
        game.Show("awakening-reset");
    }

    [Fact]
    public void A_unit_whose_festival_begins_meanwhile_gets_no_fruit()
    {
        const int Sumi = 18, SumisFruit = 1424, Festival = 406;
        const string Reason = "イベントで覚醒するユニットです";
        using var game = new PlayedGame();
        game.GoHome();
        game.Give($"unit.{Sumi}");
        foreach (string rarity in (string[])["ssr", "sr", "hr"]) game.Give($"item.spapp.{rarity}", 3);
        var start = ClientTime.Now + TimeSpan.FromHours(1);
        // Both sides get the same start. The client's data decides what the pages offer, the
        // server's what is granted when the answer arrives.
        HoldOnce(EventDataBase.Instance.GetEventData(Festival)!, start);
        game.Arrange(call => HoldOnce(call.Data.Events.GetData(Festival)!, start));

        int unit = UserData.Instance.GetUnitIdToInvId(Sumi);
        // This page is opened first and stays beneath the details of the unit. The two Escapes
        // later lead back to it for the second attempt.
        WindowExchangeAwakePointDetail.Open(WindowPageController.ParentType.Main, CanvasOrder.HomePages, SumisFruit,
            unit, callback: null);
        game.Driver.WaitFor<WindowExchangeAwakePointDetail>();
        HomeWindowPageUnitDetailRework.Open(unit, getShiftFunction: null);
        game.Driver.Tap("覚醒");
        game.Driver.Tap("使う");
        // The question must be open before time moves on, or the page might refuse earlier and the
        // late answer would go untested.
        game.Driver.WaitFor("はい");
        // The festival starts one hour from the first reading of the clock and lasts a day, so two
        // hours later it has been running for about one.
        game.Game.Host.Skip(TimeSpan.FromHours(2));
        game.Driver.Tap("はい");
        game.Driver.WaitFor(Reason);
        game.Show("awakening-festival");

        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(3f);
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor(Reason);
        Assert.Equal((0, 0), Points(unit));
    }

    /// <summary>Units are held back only by festivals that don't come again.</summary>
    static void HoldOnce(cEventData festival, DateTime start)
    {
        festival.open_time = Text(start);
        festival.close_time = Text(start.AddDays(1));

        static string Text(DateTime time) => time.ToString("yyyy/MM/dd HH:mm:ss");
    }

    /// <summary>
    /// A unit that the player doesn't have reads as (0, 0), the same as one without points.
    /// </summary>
    static (int Used, int All) Points(int unit) =>
        UserData.Instance.GetPossUnitFromInvId(unit) is { } data ? (data.UseAwakingCost, data.MaxAwakingCost) : default;
}
