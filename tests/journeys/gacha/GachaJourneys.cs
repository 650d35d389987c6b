using kvo.client.gacha;
using kvo.client.player;
using kvo.engine.scene;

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

    [Fact]
    public void Ten_come_at_once_on_a_stage_that_can_be_skipped()
    {
        using var game = AtTheDraws();
        game.Give("wallet.point.free_coin", 1000);
        long stones = Stones;
        game.Driver.Tap("灯りの夜市");
        game.Driver.WaitFor("シオン");
        game.Driver.Tap("TenButton");
        game.Driver.Tap("引く");
        game.Driver.WaitFor<GachaStagePlayer>();
        foreach (string moment in (string[])["begins", "shines", "turns", "ends"])
        {
            game.Driver.Wait(0.6f);
            game.Show($"gacha-stage-{moment}");
        }
        game.Driver.Tap("スキップ");
        game.Driver.WaitFor<WindowPageUnitAcquisition>();
        Assert.Null(SceneObject.FindAnywhere<GachaStagePlayer>());
        game.Driver.Tap("すべてスキップ");
        var result = game.Driver.WaitFor<cGachaResult>();
        game.Driver.Wait(2f);
        game.Show("gacha-ten");
        Assert.Equal(stones - 500, Stones);

        game.Driver.Tap("もう一度引く");
        game.Driver.WaitFor("ソラ石×500を使って、\n10回引きますか？");
        Draw(game, "引く");
        game.Driver.WaitUntil(() => !Life.IsAlive(result), "only the new result is there");
        Assert.Equal(stones - 1000, Stones);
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
        if (button != "引く") game.Driver.Tap("引く");
        game.Driver.Tap("スキップ");
        game.Driver.Tap("すべてスキップ");
        game.Driver.WaitFor<cGachaResult>();
        game.Driver.WaitFor("ようこそ！");
        game.Driver.Wait(1f);
    }
}
