/*
 * Opens the page that presents newly won units and checks whom it shows, who is marked as new, and
 * how skipping one or all of them ends it. The local function Open turns pairs of card and newness
 * into icon data and starts the page. Each finished presentation raises the shared counter ends by
 * one, so the expected values 1 to 4 follow the calls in order.
 */
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.loop;
using kvo.engine.scene;

namespace kvo.journeys.player;

public sealed class AcquisitionJourney
{
    [Fact]
    public void New_units_are_presented_one_by_one_and_can_be_skipped()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        int ends = 0;

        Open((22, true), (1, false), (2, true));
        driver.WaitFor("新しい仲間");
        driver.Wait(0.6f);
        game.Show("new-unit");
        driver.WaitFor("早とちりの剣士");
        driver.Wait(1f);
        // Card 1 was passed as already owned. It is still shown, as skipAcquired is false, but
        // without the words for a new companion.
        Assert.Null(driver.Find("新しい仲間"));
        game.Show("new-unit-known");
        driver.Tap("スキップ");
        driver.WaitFor("すまし顔の巫女");
        driver.WaitUntil(() => ends == 1, "the screen is clear again");
        Assert.Null(SceneObject.FindAnywhere<WindowPageUnitAcquisition>());

        Open((23, true), (1, true));
        driver.WaitFor("新しい仲間");
        driver.Tap("すべてスキップ");
        driver.WaitUntil(() => ends == 2, "nobody else is shown");
        // Skipping must not leave the game's clock at another speed.
        Assert.Equal(1f, Clock.Scale);

        // A double click skips only the first of them.
        Open((25, true), (1, false), (2, true));
        var skip = driver.WaitForTouch("スキップ");
        driver.Tap(skip);
        driver.Tap(skip);
        driver.Wait(0.5f);
        // Card 1 is the second of three. Had both taps counted, card 2 would be on the screen.
        Assert.NotNull(driver.Find("早とちりの剣士"));
        driver.Tap("すべてスキップ");
        driver.WaitUntil(() => ends == 3, "nobody else is shown");

        // The player presses before the first unit has loaded, so it doesn't even begin to speak.
        WindowPageUnitAcquisition? page = null;
        Open((24, true));
        // Inactive objects are included to catch the page before it is shown. No button can be
        // touched yet, so its handler is called directly.
        driver.WaitUntil(
            () => (page = SceneObject.FindAnywhere<WindowPageUnitAcquisition>(withInactive: true)) != null,
            "the page is there");
        page!.OnSkipButton();
        driver.Wait(1.5f);
        // Compared after a fixed time instead of waiting for 4, so an end reported twice would be
        // noticed too.
        Assert.Equal(4, ends);

        void Open(params (int Card, bool IsNew)[] cards) => WindowPageUnitAcquisition.Open(
            cards.Select(
                static card =>
                    ((cIconKeysData)new cIconKeysDataUnit(eIconType.Unit,
                    GameDataFactory.Instance.CreatePlayerData(card.Card)!, card.Card), card.IsNew)),
            skipAcquired: false, orderInLayer: 500, () => ends++);
    }
}
