/*
 * Walks through one quest's pages in the running game: from the home to the details, on to the
 * enlarged page with the enemies, into the full map and at last into the battle. The test owns the
 * game and hands it to the static helpers, which depend on the page that the step before left
 * open. OpenMap has to come before MoveMap or ZoomAgain, and CloseMap before the next OpenMap.
 */
using System.Numerics;
using kvo.client.quest;
using kvo.client.ui;
using kvo.engine.drawing;
using kvo.engine.input;
using kvo.engine.scene;
using kvo.engine.text;
using kvo.engine.ui;

namespace kvo.journeys.quest;

/// <summary>The page with the map of a quest, which a touch on the small map opens.</summary>
public sealed class QuestPlaceJourney
{
    [Fact]
    public void The_details_of_a_quest_show_its_map_and_its_enemies()
    {
        using var game = new PlayedGame();
        game.GoHome();
        var driver = game.Driver;
        game.TapThrough("クエスト", "メイン", "ヤシロ精のアカリ", "くわしく見る");
        // The life shown on the details is kept as text, because the enemy's own panel must show
        // the same characters further down.
        string life = driver.WaitFor("Status/Life/Number").Get<TextLabel>()!.Text;
        driver.Press(Key.Escape);
        driver.Wait(1f);
        game.TapThrough("Panel/Map/Tap");
        driver.WaitFor("Panel/Look");
        driver.Wait(0.5f);
        game.Show("quest-place");
        var page = driver.WaitFor<WindowPageQuestSelect>();
        Assert.False(page.Object.Find("Panel/Delegate")!.Get<Button>()!.Interactable);

        driver.Tap("Foes/Foe");
        driver.WaitFor("Panel/Enemy");
        driver.Wait(0.5f);
        game.Show("quest-place-enemy");
        Assert.Equal(life, driver.WaitFor("Enemy/Life/Number").Get<TextLabel>()!.Text);
        driver.Tap("Enemy/Back");
        // The panel is opened a second time to close it with Escape instead of its button. Waiting
        // for the button first makes sure that Escape meets the panel and not the page behind it.
        driver.Tap("Foes/Foe");
        driver.WaitForTouch("Enemy/Back");
        driver.Press(Key.Escape);

        OpenMap(game);
        game.Show("quest-place-map");
        MoveMap(game);
        CloseMap(game);
        game.Show("quest-place-again");
        OpenMap(game);
        ZoomAgain(game);
        CloseMap(game);

        driver.Press(Key.Escape);
        driver.Wait(1f);
        game.TapThrough("Panel/Map/Tap", "出撃する", "出撃する");
        Assert.Equal(10005, game.WaitForFight().Quest.Id);
    }

    static void OpenMap(PlayedGame game)
    {
        game.Driver.Tap("地図を見る");
        game.Driver.WaitFor<WindowPageMapConfirm>();
        game.Driver.Wait(0.5f);
    }

    static void CloseMap(PlayedGame game)
    {
        game.Driver.Tap("Quest_MapConfirm/Close");
        game.Driver.WaitUntil(
            static () => SceneObject.FindAnywhere<WindowPageMapConfirm>() == null, "the map is closed");
        game.Driver.Wait(0.3f);
    }

    /// <summary>Everything behind the map is still there, but it mustn't take these touches.</summary>
    static void MoveMap(PlayedGame game)
    {
        Assert.DoesNotContain((string[])["ホーム", "ヤシロ精のアカリ", "地図を見る"], game.Driver.CanTouch);
        var view = cCameraUtl.GetMainScrollCamera(Camera.Main!);
        view.Zoom(1.5f);
        var middle = new Vector2(Screen.Width / 2f, Screen.Height / 2f);
        // The map follows the finger, so 200 to the left moves the view to the right and X grows.
        game.Driver.Drag(middle, middle - new Vector2(200f, 0f));
        Assert.True(view.Position.X > 0.5f, $"The map stands at {view.Position}.");
    }
    /// <summary>The wheel begins with the usual view, however large the player left the map before.</summary>
    static void ZoomAgain(PlayedGame game)
    {
        // The width has to be read before the wheel turns. One notch divides it by 1.1, so a width
        // of 11 would become 10.
        float usual = Camera.MainView.Width;
        game.Driver.Host.Pointers.Queue.TurnWheel(new Vector2(600, 300), new Vector2(0, 1));
        game.Driver.Frames(3);
        Assert.Equal(usual / 1.1f, Camera.MainView.Width, 0.01f);
    }
}
