/*
 * Finds missiles by missileId, a separate field from the row's id.
 */
namespace kvo.database;

public sealed class cMissileDataTable : DataTable<cMissileData>
{
    public cMissileData? GetData(int missileId) =>
        Find(missileId, static (row, missileId) => row.missileId == missileId);
}
