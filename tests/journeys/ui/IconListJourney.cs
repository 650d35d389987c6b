/*
 * Fills the list with the units that GiveAll provides and checks its order, selection, paging,
 * replacement and filter. The tests compare the list's records, not only its pictures: Shown takes
 * the visible units in their present order, and PlaceOf finds where to tap.
 */
using kvo.client.player;
using kvo.client.ui;
using kvo.engine.scene;

namespace kvo.journeys.ui;

/// <summary>The list of icons with all units that a player can have.</summary>
public sealed class IconListJourney
{
    [Fact]
    public void The_list_of_units_can_be_sorted_and_its_details_paged_through()
    {
        using var game = new PlayedGame();
        var driver = game.Driver;
        game.GoHome();
        game.GiveAll();
        game.Put("Units");
        var list = SceneObject.FindAnywhere<HomeSummonIconController>()!;
        game.Show("icon-list");

        var shown = Shown(list);
        Assert.Equal(UserData.Instance.GetAllPossUnitData().Count, shown.Count);
        Assert.Equal(eIconType.Remove, list.IconKeysDatas[0].IconType);
        // The last unit is grey and stands at the end whatever its level, so it is left out of the
        // comparison.
        int[] levels = [.. shown.SkipLast(1).Select(static unit => unit.UnitData.Level)];
        Assert.Equal(levels.OrderDescending(), levels);
        Assert.False(shown[^1].Selectable);

        // Only the icon that was tapped is selected, and a grey one can't be.
        driver.Tap(PlaceOf(list, shown[2]));
        Assert.Equal([shown[2]], list.IconKeysDatas.Where(static record => record.Selected));
        list.ScrollTo(shown[^1]);
        driver.Wait(0.5f);
        game.Show("icon-list-end");
        // The tap on the grey unit must change nothing, so the earlier choice is still selected.
        driver.Tap(PlaceOf(list, shown[^1]));
        Assert.True(shown[2].Selected);

        // Paging wraps round at both ends. The Remove icon at index 0 lies between the last and
        // the first unit, and neither result may be that icon.
        Assert.Same(shown[^1], list.GetShiftRightIconKeysData(shown[0], -2));
        Assert.Same(shown[0], list.GetShiftRightIconKeysData(shown[^1], 1));

        // A unit that has grown keeps its place and stays selected.
        var grown = new cIconKeysDataUnit(eIconType.UnitList, shown[2].UnitData, shown[2].Id);
        // The new record starts without a selection, so the list has to hand over the one of the
        // old record.
        list.UpdateIconKeyData(shown[2], grown);
        Assert.Same(grown, Shown(list)[2]);
        Assert.True(grown.Selected);

        driver.Tap("しぼる");
        driver.Tap("Tabs/Filter");
        driver.Tap("火");
        driver.Tap("Common_SortFilter/WindowBase/Decide");
        driver.WaitUntil(static () => !WindowPageManager.Instance.IsAnyOpened(), "the choice is taken");
        Assert.All(Shown(list), static unit => Assert.Equal(1, unit.AttributeId));
        game.Show("icon-list-fire");
    }

    /// <summary>
    /// A new list at each call, so it must be called again after sorting, replacing or filtering.
    /// </summary>
    static List<cIconKeysDataUnit> Shown(HomeSummonIconController list) =>
        [.. list.IconKeysDatas.OfType<cIconKeysDataUnit>().Where(static unit => !unit.Exclude)];

    /// <summary>
    /// Works only for a record that has an icon at the moment, which is why the list scrolls to its
    /// end before the last unit is tapped.
    /// </summary>
    static System.Numerics.Vector2 PlaceOf(HomeSummonIconController list, cIconKeysData record) =>
        kvo.engine.driver.Driver.PlaceOf(list.GetIcon(record)!.Object);
}
