namespace kvo.database;

public sealed class cLoginBonusCellTable : DataTable<cLoginBonusCellList>
{
    /// <summary>The first day tells to which sheets all of them belong. An empty list when there is none.</summary>
    public cLoginBonusCellList GetCellList(int id) =>
        table.FirstOrDefault(list => list.dayData.FirstOrDefault()?.id == id) ?? new cLoginBonusCellList();
}
