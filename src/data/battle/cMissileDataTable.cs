namespace kvo.database;

public sealed class cMissileDataTable : DataTable<cMissileData>
{
    public cMissileData? GetData(int missileId)
    {
        foreach (var row in table)
        {
            if (row.missileId == missileId) return row;
        }
        return null;
    }
}
