/*
 * Drives one game through the views that show a unit: its status, its parameters and the figure on
 * the night page. The views are found in the scene and set up directly, without taps, and the
 * screen is then searched for what they should show. The pairs of id and data built at the start
 * serve all these steps, so the player must own units both at the highest level and below it, for
 * which the journey relies on GiveAll.
 */
using kvo.client;
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.journeys.player;

public sealed class UnitViewJourney
{
    [Fact]
    public void The_views_of_units_show_levels_skills_and_abilities()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.GiveAll();
        var screen = game.Put("Units");
        var status = SceneObject.FindAnywhere<cUnitStatusView>()!;
        var units = UserData.Instance.GetAllPossUnitData()
            .Select(static unit =>
                (unit.InvId, Data: GameDataFactory.Instance.CreatePlayerData(unit, isRental: false)!)).ToList();

        status.Setup(units.Find(static unit => unit.Data.IsLevelMax).InvId);
        // Both labels are compared in one pair, so showing both or neither fails too.
        Assert.Equal((true, false), (driver.Find("最大") != null, driver.Find("次まで") != null));
        // Find on a list of tuples returns a default when nothing matches. Without a growing unit
        // the data would be null, and reading FullName would fail.
        var (id, growing) = units.Find(static unit => !unit.Data.IsLevelMax);
        status.Setup(id);
        Assert.Equal((false, true), (driver.Find("最大") != null, driver.Find("次まで") != null));
        Assert.NotNull(driver.Find(growing.FullName));

        var values = SceneObject.FindAnywhere<cUnitParamsView>()!;
        values.Setup(null);
        Assert.Equal(8, driver.FindAll(cUnitParamsView.NULL_TEXT).Count());

        // An id of -1 hides the whole view, and the next Setup has to bring it back.
        status.Setup(-1);
        Assert.False(status.Object.IsActive);
        status.Setup(id);
        Assert.True(status.Object.IsActive);

        screen.Destroy();
        game.Put("Night");
        driver.Wait(1f);
        game.Show("unit-night");
        Assert.NotNull(driver.Find("剣士"));

        // A hurried player moves on before the figure of the last unit has loaded.
        var night = driver.WaitFor<cUnitParamView>();
        // No frame passes between the two calls, so the second comes while the first figure can
        // still be loading. A late first figure would make two below the view.
        foreach (var (_, unit) in units.TakeLast(2)) night.Setup(unit, orderInLayer: 0);
        driver.Wait(1f);
        Assert.Single(night.Object.GetAllBelow<SkeletonDrawObject>());
    }
}
