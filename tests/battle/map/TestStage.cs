/*
 * Builds StageFiles in memory by reading each given JSON text into its data class, where the
 * default "{}" leaves the fields at their initial values; Locations and PointAdds can't be passed
 * in and start as new objects.
 */
using kvo.engine.formats;

namespace kvo.battle.tests;

/// <summary>Stages for tests, as JSON with the necessary fields only.</summary>
static class TestStage
{
    public static StageFiles Files(
        string layout = "{}",
        string routes = "{}",
        string entries = "{}",
        string objects = "{}",
        string objectAdds = "{}") => new()
        {
            MapId = 1,
            Layout = JsonMapper.Read<oMapLayoutData>(layout),
            Locations = new(),
            Routes = JsonMapper.Read<oMapRouteContainerData>(routes),
            Entries = JsonMapper.Read<oMapEntryContainerData>(entries),
            Objects = JsonMapper.Read<oMapObjectData>(objects),
            ObjectAdds = JsonMapper.Read<oMapObjectAddData>(objectAdds),
            PointAdds = new(),
        };
}
