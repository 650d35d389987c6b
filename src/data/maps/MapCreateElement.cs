namespace kvo.database;

/// <summary>The values that depend on the size of a map.</summary>
public static class MapCreateElement
{
    public enum MapSize
    {
        None = 0,
        Small = 1,
        Middle = 2,
        Large = 3,
        Max = 4,
    }

    /// <summary>One line of a stage's list of enemies.</summary>
    public sealed class MapInformationData
    {
        public int enemyIndex;
        public int appCount;
        public int priority; // the highest comes first
        public bool unknownFlag;
        public bool warningFlag;
    }

    public static string GetText(MapSize size) => size switch
    {
        MapSize.Small => "S",
        MapSize.Middle => "M",
        MapSize.Large => "L",
        _ => "",
    };

    public static float GetZoomExpansionLimitRate(MapSize size) => size switch
    {
        MapSize.Small => 0.8f,
        MapSize.Middle or MapSize.Large => 0.533f,
        _ => 1,
    };

    public static float GetBattleSizeRate(MapSize size) => size == MapSize.Small ? 1.35f : 1;
}
