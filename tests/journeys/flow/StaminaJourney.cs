/*
 * Checks how the client shows and spends what refills stamina: potions up to the room that is
 * left, the case without any stones, and the panel of recovery times. Arrange sets stamina and
 * stones on the server first, and the journeys then work with the home's stamina button and the
 * windows behind it.
 */
using kvo.client.flow;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;
using kvo.server.players;

namespace kvo.journeys.flow;

public sealed class StaminaJourney
{
    [Fact]
    public void The_player_can_not_use_more_potions_than_there_is_room_for()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Give("wallet.potion.ramune_s", 5);
        game.Give("wallet.potion.ramune_l");
        // Leaves room for 35, which is deliberately no multiple of what a potion gives.
        game.Arrange(static call => call.Stamina.Add(call.Stamina.Room - 35));
        // Read after the server's change, so the comparison below measures the potions alone.
        int before = UserData.Instance.Stamina;
        game.TapThrough("ショップ", "Recommend", "Goods109/Exchange");
        game.Driver.WaitFor("スタミナは、もういっぱいです");

        game.ReturnHome();
        game.Driver.Tap("Stamina/Plus");
        game.Driver.Wait(1f);
        var choices = SceneObject.FindAllAnywhere<cShopListItemStamina>();
        Assert.False(choices[0].Object.Find<Button>("Use")!.Interactable);
        // The second choice is opened directly by its handler, while the first one can't be used
        // with so little room.
        choices[1].OnPurchaseButton();
        game.Driver.Wait(1f);
        // Five taps ask for more than fits. Three potions bring 30, a fourth would make 40 and
        // exceed the 35, so the amount stops at 3.
        for (int i = 0; i < 5; i++) game.Driver.Tap("Amount/Plus");
        game.Show("stamina-potions");
        // The label is fetched while the window is open, so that its text can still be read after
        // the window has closed.
        var number = game.Driver.WaitFor("Amount/Now").Get<TextLabel>()!;
        game.Driver.Tap("WindowBase/Use");
        game.Driver.Wait(1f);
        Assert.Equal(before + 30, UserData.Instance.Stamina);
        // There is no room for another one, but the window has closed as the player had left it.
        Assert.Equal("3", number.Text);

        string[] order = Choices();
        game.ReturnHome();
        game.Driver.Tap("Stamina/Plus");
        game.Driver.Wait(1f);
        // Using potions and reopening the window must not reorder the choices, or the player would
        // tap the wrong one from habit.
        Assert.Equal(order, Choices());

        static string[] Choices() => [.. SceneObject.FindAllAnywhere<cShopListItemStamina>()
            .Select(static choice => choice.Object.Find<TextLabel>("Name")!.Text)];
    }

    [Fact]
    public void Without_stones_the_player_reads_where_they_come_from_and_is_offered_nothing_else()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Arrange(static call =>
        {
            // All stones and all stamina are taken, so the only thing missing for a refill is the
            // stones.
            call.Purse.TryTake(Resources.Stone, call.Purse.Count(Resources.Stone));
            call.Stamina.TryTake(call.Stamina.Amount);
        });
        game.Driver.Tap("Stamina/Plus");
        game.Driver.Tap("使う");
        game.Show("no-stones");
        Assert.Null(game.Driver.Find("手に入れる"));
        game.Driver.Tap("閉じる");
    }

    [Fact]
    public void Escape_closes_the_recovery_times_before_anything_else()
    {
        using var game = new PlayedGame();
        game.GoHome();
        // A double click, whose second half reaches what closes them.
        var stamina = game.Driver.WaitForTouch("Header/Parts/Stamina");
        game.Driver.Tap(stamina);
        game.Driver.Tap(stamina);
        game.Driver.WaitFor("次の回復まで");
        game.Driver.Press(Key.Escape);
        game.Driver.Wait(1f);
        Assert.Null(game.Driver.Find("次の回復まで"));
        // The first Escape may close the times only. The second one, with nothing left to close,
        // opens the popup.
        Assert.Null(SceneObject.FindAnywhere<WindowPopupPage>());
        game.Driver.Press(Key.Escape);
        game.Driver.WaitFor<WindowPopupPage>();
    }
}
