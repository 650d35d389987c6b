/*
 * Checks how MapLayoutController turns stage files into places, roads and objects on the field.
 * Small cases take their files from TestStage, while the sample game's own stages are checked for
 * completeness. Loading is tested apart from that, with a lookup that hides one file.
 */
namespace kvo.battle.tests;

public sealed class MapLayoutTests
{
    /// <summary>
    /// The field's origin is the middle of the map, 100 pixels make one unit, and y points up. For
    /// 300, 446 on 2560 × 1440 that gives (300 - 1280) / 100 = -9.8 and (720 - 446) / 100 = 2.74.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0f, 0f, -6.4f, 3.6f)] // without a picture it is as large as the screen
    [InlineData(1280, 720, 640f, 360f, 0f, 0f)]
    [InlineData(1280, 720, 1280f, 720f, 6.4f, -3.6f)]
    [InlineData(2560, 1440, 300f, 446f, -9.8f, 2.74f)]
    public void Places_on_the_field_are_measured_from_the_middle_of_the_map(
        int width, int height, float x, float y, float fieldX, float fieldY)
    {
        var layout = new MapLayoutController(TestStage.Files($$"""{"m_width":{{width}},"m_height":{{height}}}"""));

        var place = layout.ConvertOriginalPosToOperatePos(new(x, y));

        Assert.Equal(fieldX, place.X, 1e-5f);
        Assert.Equal(fieldY, place.Y, 1e-5f);
        var back = layout.InversConvertOriginalPosToOperatePos(place);
        // The way back multiplies by 100, and rounding errors grow with it, hence the wider
        // tolerance.
        Assert.Equal(x, back.X, 1e-3f);
        Assert.Equal(y, back.Y, 1e-3f);
    }

    [Fact]
    public void Every_stage_of_the_sample_game_has_all_its_files_and_roads_that_lie_on_the_map()
    {
        foreach (var quest in SampleGame.Quests)
        {
            var files = SampleGame.Stage(quest.mapDataIndex);
            var layout = new MapLayoutController(files);
            Assert.Equal(
                files.Layout.MapSize == MapCreateElement.MapSize.Large
                    ? new Vector2(2560, 1440) : new Vector2(1280, 720), layout.MapSize);
            Assert.NotEmpty(files.Locations.CorePos);
            // Half the map's width in field units is its pixels / 2 / 100, so a point must lie
            // within 6.4 of the middle on a map of 1280.
            foreach (var road in files.Routes.Routes.Select(route => layout.GetEnemyRoute(route.RouteId)!))
                Assert.All(road.Points, point =>
                    Assert.True(
                        MathF.Abs(point.Pos.X) < layout.MapSize.X / 200
                        && MathF.Abs(point.Pos.Y) < layout.MapSize.Y / 200));
        }
    }

    [Fact]
    public void A_missing_file_of_a_stage_is_named()
    {
        string gone = "MapLayout/mapLayout_1/routes_1.asset";
        // The lookup signals a missing file by null; the other paths still reach the sample game,
        // so the message can only be about this one.
        var fault = Assert.Throws<StageException>(
            () => StageFiles.Load(10000, path => path == gone ? null : SampleGame.Find(path)));
        Assert.Equal($"Stage 10000 can't be played: there is no {gone}", fault.Message);
    }

    [Fact]
    public void A_stage_decides_which_objects_of_the_map_are_there_at_the_beginning()
    {
        var layout = new MapLayoutController(TestStage.Files(
            objects: """{"m_objects":[{"m_deployId":1},{"m_deployId":2},{"m_deployId":3}]}""",
            objectAdds: """{"m_additions":[{"m_deployId":2,"m_enabled":false},{"m_deployId":3,"m_enabled":true}]}"""));

        // Object 1 has no addition and is there by default. Later calls override the stage's
        // choice in both directions and leave object 3 as it was.
        Assert.Equal([true, false, true], new[] { 1, 2, 3 }.Select(layout.IsEnablePlacementObject));
        layout.SetEnablePlacementObject(1, false);
        layout.SetEnablePlacementObject(2, true);
        Assert.Equal([false, true, true], new[] { 1, 2, 3 }.Select(layout.IsEnablePlacementObject));
    }
}
