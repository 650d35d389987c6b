using kvo.client.battle;

namespace kvo.journeys.quest;

public sealed class QuestJourneys
{
    [Fact]
    public void A_new_player_comes_from_home_into_the_next_battle()
    {
        using var game = new PlayedGame();
        game.GoHome();
        foreach (string step in (string[])["クエスト", "メイン", "ヤシロ精のアカリ", "Panel/Sortie"])
        {
            game.Driver.Tap(step);
            game.Driver.Wait(1f);
        }
        game.Driver.Tap("出撃する");
        var scene = game.Driver.WaitFor<GameScene>();
        game.Driver.WaitUntil(() => scene.Battle != null, "the battle has begun");
        Assert.Equal(10005, scene.Quest.Id);
    }
}
