using kvo.client.gacha;
using kvo.client.player;
using kvo.engine.scene;
using kvo.server.hosting;

namespace kvo.journeys.gacha;

public sealed class GachaJourneys : Journey
{
    static long Stones => cWalletManager.Instance.GetValue("point", "stone");

    [Fact]
    public void A_draw_costs_what_the_question_says_and_ends_with_somebody_new()
    {
        using var game = AtTheDraws();
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        game.Show("gacha");
        long stones = Stones;
        game.Driver.Tap("NormalButton");
        game.Driver.WaitFor("ソラ石×50を使って、\n1回引きますか？");
        game.Show("gacha-question");
        game.Driver.Tap("やめる");
        Assert.Equal(stones, Stones);

        Draw(game, "NormalButton");
        Assert.Equal(stones - 50, Stones);
        game.Show("gacha-one");
        game.Driver.Tap("OK");
        game.Driver.WaitUntil(static () => SceneObject.FindAnywhere<cGachaResult>() == null, "the result has gone");
        game.Driver.WaitFor("シオン");
    }

    static PlayedGame AtTheDraws()
    {
        var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ガチャ");
        game.Driver.WaitFor<cGachaStatePageNormal>();
        return game;
    }

    static void Draw(PlayedGame game, string button)
    {
        game.Driver.Tap(button);
        game.Driver.Tap("引く");
        game.Driver.Tap("すべてスキップ");
        game.Driver.WaitFor<cGachaResult>();
        game.Driver.WaitFor("ようこそ！");
        game.Driver.Wait(1f);
    }
}
