namespace kvo.battle;

/// <summary>The files of a stage and its ground. They never change, because several battles can share them.</summary>
[NotState]
public sealed partial class StageFiles
{
    /// <summary>The number of the quest's map.</summary>
    public required int MapId { get; init; }

    public required oMapLayoutData Layout { get; init; }
    public required oMapLocationData Locations { get; init; }
    public required oMapObjectData Objects { get; init; }
    public required oMapRouteContainerData Routes { get; init; }
    public required oMapEntryContainerData Entries { get; init; }
    public required oMapObjectAddData ObjectAdds { get; init; }
    public required oMapPointAddData PointAdds { get; init; }

    /// <summary>The path of the file that names a stage's ground. All other files are found by it.</summary>
    public static string GetPath(int mapId) => StagePath("stage", mapId);

    /// <summary>The paths of all other files of a stage.</summary>
    public static IEnumerable<string> GetPaths(int mapId, oMapStageData stage) =>
    [
        LayoutPath("layout", stage.LayoutId), LayoutPath("locations", stage.LayoutId),
        LayoutPath("objects", stage.LayoutId),
        LayoutPath("routes", stage.LayoutId), StagePath("entries", mapId), StagePath("objadds", stage.StageId),
        StagePath("pntadds", stage.StageId),
    ];

    /// <param name="find">Returns the asset for a path such as "MapStage/mapStage_7/stage_7.asset", or null.</param>
    /// <exception cref="StageException">One of the files is missing.</exception>
    public static StageFiles Load(int mapId, Func<string, object?> find)
    {
        var stage = Get<oMapStageData>(GetPath(mapId));
        return new StageFiles
        {
            MapId = mapId,
            Layout = Get<oMapLayoutData>(LayoutPath("layout", stage.LayoutId)),
            Locations = Get<oMapLocationData>(LayoutPath("locations", stage.LayoutId)),
            Objects = Get<oMapObjectData>(LayoutPath("objects", stage.LayoutId)),
            Routes = Get<oMapRouteContainerData>(LayoutPath("routes", stage.LayoutId)),
            Entries = Get<oMapEntryContainerData>(StagePath("entries", mapId)),
            ObjectAdds = Get<oMapObjectAddData>(StagePath("objadds", stage.StageId)),
            PointAdds = Get<oMapPointAddData>(StagePath("pntadds", stage.StageId)),
        };

        T Get<T>(string path) where T : class =>
            find(path) as T ?? throw new StageException($"Stage {mapId} can't be played: there is no {path}");
    }

    static string StagePath(string file, int id) => $"MapStage/mapStage_{id}/{file}_{id}.asset";
    static string LayoutPath(string file, int id) => $"MapLayout/mapLayout_{id}/{file}_{id}.asset";
}
