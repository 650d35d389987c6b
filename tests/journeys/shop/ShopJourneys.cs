using kvo.client.flow;
using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;

namespace kvo.journeys.shop;

public sealed class ShopJourneys
{
    const string TodaysFirefly = "Goods102/Exchange";

    [Fact]
    public void The_firefly_of_the_day_can_be_had_once_and_again_tomorrow()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ショップ");
        game.Show("shop-main");
        game.Driver.Tap("Recommend");
        game.Driver.WaitFor<WindowPurchaseBase>();
        long before = Fireflies();

        game.Driver.Tap(TodaysFirefly);
        game.Driver.WaitFor<WindowExchangeDetail>();
        game.Show("exchange");
        game.Driver.Tap("Buttons/Exchange");
        game.Driver.WaitFor<WindowPageRewardItemViewPopup>();
        game.Show("exchanged");
        Assert.Equal(before + 3, Fireflies());
        game.Driver.Tap("OK");
        game.Driver.Wait(1f);
        game.Show("shop");
        Assert.NotNull(game.Driver.Find("Goods102/Gone/Stamp"));

        game.Game.Host.Skip(TimeSpan.FromDays(1));
        game.Driver.Tap("All/Back");
        game.Driver.Wait(1f);
        game.Driver.Tap("Recommend");
        game.Driver.Tap(TodaysFirefly);
        game.Driver.WaitFor<WindowExchangeDetail>();
    }

    static long Fireflies() => cWalletManager.Instance.GetValue("unit_exp", "firefly_s");
}
