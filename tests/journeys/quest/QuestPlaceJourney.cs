using kvo.client.quest;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.journeys.quest;

/// <summary>A quest shown as a place, which no page of quests opens at the moment.</summary>
public sealed class QuestPlaceJourney
{
    [Fact]
    public void The_map_is_seen_in_small_and_at_full_size_and_enemies_close_up()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var driver = game.Driver;
        QuestData? started = null;
        WindowPageQuestSelect.Open(QuestDataBase.Instance.GetDataFromId(10103), quest => started = quest,
            static _ => { });
        driver.WaitFor("Panel/Look");
        driver.Wait(0.5f);
        game.Show("quest-place");

        driver.Tap("Foes/Foe");
        driver.WaitFor("Panel/Enemy");
        driver.Wait(0.5f);
        game.Show("quest-place-enemy");
        driver.Tap("Enemy/Back");

        driver.Tap("地図を見る");
        driver.WaitFor<WindowPageMapConfirm>();
        driver.Wait(0.5f);
        game.Show("quest-place-map");
        driver.Tap("Quest_MapConfirm/Close");
        driver.WaitUntil(static () => SceneObject.FindAnywhere<WindowPageMapConfirm>() == null, "the map is closed");
        driver.Wait(0.3f);
        game.Show("quest-place-again");

        driver.Tap("出撃する");
        Assert.Equal(10103, started?.Id);
    }
}
