namespace kvo.database;

public sealed class cLoginBonusCellTable : DataTable<cLoginBonusCellList>
{
    /// <summary>
    /// Finds the days of a sheet; an empty list when there are none. The sheet of the first day counts for all of
    /// them.
    /// </summary>
    public cLoginBonusCellList GetCellList(int id) =>
        table.FirstOrDefault(list => list.dayData.FirstOrDefault()?.id == id) ?? new cLoginBonusCellList();
}
