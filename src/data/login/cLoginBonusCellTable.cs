namespace kvo.database;

public sealed class cLoginBonusCellTable : DataTable<cLoginBonusCellList>
{
    /// <summary>
    /// Finds the days of a sheet; an empty list when there are none. The first day tells to which sheets all of them
    /// belong.
    /// </summary>
    public cLoginBonusCellList GetCellList(int id) =>
        table.FirstOrDefault(list => list.dayData.FirstOrDefault()?.id == id) ?? new cLoginBonusCellList();
}
