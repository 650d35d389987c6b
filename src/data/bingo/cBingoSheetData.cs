namespace kvo.database;

/// <summary>The 36 numbers of a sheet, row by row.</summary>
public sealed class cBingoSheetData : DataRow
{
    public int bingo_id;
    public List<int> sheet_num_list = [];
}
