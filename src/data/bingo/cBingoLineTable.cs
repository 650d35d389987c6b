namespace kvo.database;

public sealed class cBingoLineTable : DataTable<cBingoLineDataTable>
{
    /// <summary>The first line tells to which group all of them belong.</summary>
    public cBingoLineDataTable? GetLineDataTable(int id) =>
        table.FirstOrDefault(lines => lines.lineData.FirstOrDefault()?.group_id == id);
}
