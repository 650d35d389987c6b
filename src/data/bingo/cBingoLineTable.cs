namespace kvo.database;

public sealed class cBingoLineTable : DataTable<cBingoLineDataTable>
{
    /// <summary>Finds the lines of a group. The group of the first line counts for all of them.</summary>
    public cBingoLineDataTable? GetLineDataTable(int id) =>
        table.FirstOrDefault(lines => lines.lineData.FirstOrDefault()?.group_id == id);
}
