/*
 * Completes a beginner panel and checks its celebration, its reward and the opening of the next
 * panel. The progress is set on the server's side before the panels are first opened, because the
 * celebration comes at that moment. IsCelebrated and ChosenPanel read the state from the screen,
 * while the reward is checked in the player's data.
 */
using kvo.client.events;
using kvo.client.friends;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.driver;
using kvo.engine.scene;
using kvo.engine.text;

namespace kvo.journeys.events;

public sealed class BeginnerPanelJourneys
{
    [Fact]
    public void A_complete_panel_is_rewarded_and_opens_the_next_one()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.Win(10101, 10106);
        game.Arrange(static call =>
        {
            call.Missions.Reach("max_level", 10);
            call.Missions.Count("gacha", 10);
            call.Missions.Reach("deck_size", 10);
        });
        driver.Tap("はじめて");
        driver.WaitFor<HomeWindowPageBeginnerCompleteEffect>();
        driver.Wait(1.5f);
        game.Show("beginner-complete");
        driver.WaitUntil(static () => !IsCelebrated, "the flower goes by itself");

        // The first panel is complete, so the second is chosen, but the badge still marks the
        // first because its reward is waiting.
        Assert.Equal("2枚目", ChosenPanel(game));
        Assert.NotNull(driver.Find("First/Badge"));
        Assert.Null(driver.Find("Second/Badge"));
        driver.Tap("First/Tile");
        driver.Tap("一括で受け取る");
        driver.WaitFor<WindowPageRewardItemViewBase>();
        driver.Tap("OK");
        // Nothing was tapped for this mission itself, so it must have been received together with
        // the others.
        driver.WaitUntil(static () => UserData.Instance.MissionState.GetMissionState(5321)!.IsReceived,
            "the reward for the whole panel came along");
        game.Show("beginner-panel");
        driver.Tap("Third/Tile");
        driver.WaitFor("2枚目をそろえると開きます");
        game.Show("beginner-closed");

        driver.Tap("Beginner_Panel_Mission/Window/Close");
        driver.Wait(1f);
        driver.Tap("はじめて");
        driver.WaitFor<HomeWindowPageBeginnerPanelMission>();
        driver.Wait(1f);
        // Opening the panels a second time must not repeat the celebration.
        Assert.False(IsCelebrated);

        driver.Tap(Driver.PlaceOf(driver.WaitFor("だれかをフォローする").Parent!.Find("Go")!));
        driver.WaitFor<OtherFriendsPage>();
        driver.WaitUntil(static () => SceneObject.FindAnywhere<HomeWindowPageBeginnerPanelMission>() == null,
            "the panels make room");
    }

    static bool IsCelebrated => SceneObject.FindAnywhere<HomeWindowPageBeginnerCompleteEffect>() != null;

    /// <summary>
    /// Single fails if no tab or more than one is marked, so this also checks that exactly one
    /// panel is chosen.
    /// </summary>
    static string ChosenPanel(PlayedGame game) =>
        new[] { "First", "Second", "Third" }.Where(tab => game.Driver.Find($"{tab}/Chosen") != null)
            .Select(tab => game.Driver.Find($"{tab}/Words/Name")!.Get<TextLabel>()!.Text).Single();
}
