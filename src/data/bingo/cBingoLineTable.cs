namespace kvo.database;

public sealed class cBingoLineTable : DataTable<cBingoLineDataTable>
{
    /// <summary>Finds the lines of a group. The first line tells to which one all of them belong.</summary>
    public cBingoLineDataTable? GetLineDataTable(int id) =>
        table.FirstOrDefault(lines => lines.lineData.FirstOrDefault()?.group_id == id);
}
