namespace kvo.battle;

/// <summary>The files of one stage and its ground, read and checked. Nothing in it is written: many battles share it.</summary>
[NotState]
public sealed partial class StageFiles
{
    public required int StageId { get; init; }
    public required oMapLayoutData Layout { get; init; }
    public required oMapLocationData Locations { get; init; }
    public required oMapObjectData Objects { get; init; }
    public required oMapRouteContainerData Routes { get; init; }
    public required oMapEntryContainerData Entries { get; init; }
    public required oMapObjectAddData ObjectAdds { get; init; }
    public required oMapPointAddData PointAdds { get; init; }

    /// <param name="find">Gives the asset of a path such as "MapStage/mapStage_7/stage_7.asset", or null.</param>
    public static StageFiles Load(int mapId, Func<string, object?> find) => throw new NotImplementedException();
}
