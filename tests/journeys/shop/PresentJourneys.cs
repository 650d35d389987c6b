using kvo.client.player;
using kvo.client.shop;
using kvo.client.ui;

namespace kvo.journeys.shop;

public sealed class PresentJourneys
{
    const string Potion = "wallet.potion.ramune_s";

    [Fact]
    public void Many_presents_are_taken_at_once_and_what_has_no_room_waits()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // Each of the two potions has room, but not both of them.
        game.Give(Potion, 998 - (int)Owned());
        game.Arrange(static call =>
        {
            for (int i = 0; i < 96; i++) call.Delivery.Post("wallet.point.gold", 10, $"{i + 1}つめ");
            call.Delivery.Post(Potion, 1);
            call.Delivery.Post(Potion, 1);
        });
        long gold = PlayerGold();
        game.Driver.Tap("プレゼント");
        game.Driver.WaitFor<HomeWindowPagePresent>();
        game.Driver.WaitFor("100");
        game.Show("presents");

        game.Driver.Tap("一括で受け取る");
        game.Driver.WaitFor<WindowPageRewardItemsViewPopup>();
        game.Driver.WaitFor("次のものを手に入れました。\n持ちきれない分は、受け取れませんでした。");
        game.Show("presents-taken");
        game.Driver.Tap("OK");
        game.Driver.WaitFor("持ち物がいっぱいです");
        game.Show("presents-left");
        Assert.True(PlayerGold() >= gold + 960);
        Assert.Equal(999, Owned());

        game.Driver.Tap("履歴");
        game.Driver.WaitFor("受け取った日");
        game.Show("presents-history");
    }

    static long Owned() => cWalletManager.Instance.GetValue("potion", "ramune_s");
    static long PlayerGold() => cWalletManager.Instance.GetValue("point", "gold");
}
