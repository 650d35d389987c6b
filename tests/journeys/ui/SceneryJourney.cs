using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.journeys.ui;

public sealed class SceneryJourney
{
    [Fact]
    public void The_scenery_of_a_page_stays_until_the_page_of_the_next_tab_covers_it()
    {
        using var game = new PlayedGame();
        game.GoHome();
        game.Driver.Tap("ユニット");
        game.Driver.Wait(2f);
        Assert.Null(SceneObject.FindAnywhere<LeftScenery>());

        game.Driver.Tap("クエスト");
        for (int frame = 0; frame < 30; frame++)
        {
            bool isCovered = SceneObject.FindAnywhere<cQuestStatePageEntrance>() is { IsAnimating: false };
            Assert.True(isCovered || SceneObject.FindAnywhere<LeftScenery>() != null, $"frame {frame}");
            game.Driver.Frames(1);
        }
        Assert.Null(SceneObject.FindAnywhere<LeftScenery>());
    }
}
