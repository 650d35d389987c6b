/*
 * Finds the sheet of a bingo by bingo_id rather than by row id.
 */
namespace kvo.database;

public sealed class cBingoSheetTable : DataTable<cBingoSheetData>
{
    /// <summary>
    /// If several sheets share a bingo_id, the first in the table is returned.
    /// </summary>
    public cBingoSheetData? GetData(int bingoId) => table.FirstOrDefault(row => row.bingo_id == bingoId);
}
