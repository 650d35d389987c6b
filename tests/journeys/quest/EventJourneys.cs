using kvo.client.battle;
using kvo.client.quest;
using kvo.engine.driver;
using kvo.engine.text;

namespace kvo.journeys.quest;

public sealed class EventJourneys
{
    const int Breakfast = 40301;

    [Fact]
    public void Two_dishes_go_along_into_a_training()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        PlayedGame.TakeTheStrongest();
        game.TapThrough("クエスト");
        game.Driver.Tap(Driver.PlaceOf(game.Driver.FindAll("Events/Banner").Last()));
        game.Driver.WaitFor<QuestStatePageTrainingEventContent>();
        game.Driver.Wait(1f);
        game.Show("quest-training-list");
        game.TapThrough("甲板で朝げいこ", "辛口カレー", "いそぎの茶づけ");
        game.Show("quest-training");
        game.TapThrough("地図と切りかえ");
        game.Show("quest-training-map");
        game.TapThrough("Panel/Sortie", "閉じる", "出撃する");
        var scene = game.Driver.WaitFor<GameScene>();
        game.Driver.WaitUntil(() => scene.Battle != null, "the battle has begun");
        Assert.Equal((Breakfast, 4), (scene.Quest.Id, scene.Quest.TrainingRank));
    }

    [Fact]
    public void A_banner_at_home_leads_to_its_festival_and_back_leads_to_all_quests()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.GiveAll();
        game.TapThrough("Left/Banners");
        var stall = game.Driver.WaitFor<EventBackMoveShop>();
        game.Show("quest-event");
        Assert.Equal("ショップ", stall.Object.Find<TextLabel>("Sign/Word")!.Text);
        game.TapThrough("BackButton");
        game.Driver.WaitFor<cQuestStatePageEntrance>();
    }
}
