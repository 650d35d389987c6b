/*
 * Opens the reward popup and a loot box, each test in a game of its own that is disposed at its
 * end, and checks what the player sees. Both popups arrive through a callback, so the tests wait
 * until it has set their variable before they look at the screen.
 */
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class RewardJourney
{
    [Fact]
    public void A_single_reward_is_shown_large_and_several_as_a_list()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();

        // Rewards with the number 0 aren't shown.
        var one = Open((Icon("wallet.ticket.gacha_sr"), 3), (Icon("wallet.point.gold"), 0));
        driver.Wait(0.2f);
        game.Show("rewards-begin");
        driver.WaitFor("SRガチャチケット");
        Assert.NotNull(driver.Find("×3"));
        game.Show("rewards");
        driver.Tap("OK");
        driver.WaitUntil(() => !one().IsAlive, "the popup is closed");

        var many = Open([.. UserData.Instance.GetAllPossUnitData()
            .Select(
                static unit =>
                    ((cIconKeysData?)new cIconKeysDataUnit(eIconType.Unit,
                    GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!, unit.InvId), 1L)),
            (Icon("wallet.point.gold"), 10000), (null, 5)]);
        driver.WaitFor("×10,000");
        // The two extra entries are the gold and the reward without an icon, which still gets its
        // place in the list. With 4 units there would be 6.
        Assert.Equal(UserData.Instance.GetAllPossUnitData().Count + 2,
            SceneObject.FindAllAnywhere<cRecivedRewardContent>().Count());
        game.Show("rewards-many");

        static cIconKeysData? Icon(string rid) => cWalletManager.Instance.CreateIconData(rid);

        // Waits until the callback has delivered the popup, so the returned function doesn't give
        // null.
        Func<WindowPageRewardItemViewBase> Open(params (cIconKeysData?, long)[] rewards)
        {
            WindowPageRewardItemViewBase? opened = null;
            WindowPageRewardItemViewBase.Open(rewards, message: null, WindowPageController.ParentType.Main,
                sortingOrder: 630, popup => opened = popup);
            driver.WaitUntil(() => opened != null, "the popup opens");
            return () => opened!;
        }
    }

    [Fact]
    public void Only_one_box_can_be_opened_at_a_time()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        GachaLootBoxBase? box = null;
        GachaLootBoxBase.Open(1052, opened => box = opened);
        driver.WaitUntil(() => box != null, "the box is there");
        // The callback fails the test if a second box is ever delivered, and the waits below give
        // it time to arrive.
        GachaLootBoxBase.Open(1052, static _ => Assert.Fail("there is a box already"));
        driver.Wait(1.4f);
        game.Show("lootbox");
        driver.Wait(2f);
        game.Show("lootbox-end");
        driver.Tap("Gacha_LootBoxPopup");
        driver.WaitUntil(() => !box!.IsAlive, "the box is gone");
    }
}
