/*
 * Finds the picture placements for a unit and a skin; the first row in which both match wins,
 * otherwise the result is null.
 */
namespace kvo.database;

public sealed class cUnitOffsetDataTable : DataTable<cUnitOffsetData>
{
    /// <summary>
    /// Names the same four placements that Offset has as fields; GetData takes none of them, since
    /// one row carries all four.
    /// </summary>
    public enum Type
    {
        None = -1,
        Cutin = 0,
        StandingPicture = 1,
        Gacha = 2,
        StandingFullPicture = 3,
    }

    public cUnitOffsetData? GetData(int unitId, int skinType) =>
        table.FirstOrDefault(row => row.unit_id == unitId && row.skin_type == skinType);
}
