namespace kvo.client.events;

/// <summary>The bingo tables. Their queries come with the bingo page.</summary>
public sealed class BingoDataBase : Singleton<BingoDataBase>
{
    cBingoTable m_BingoTable = new();
    cBingoLineTable m_LineTable = new();
    cBingoSheetTable m_SheetTable = new();

    public cBingoLineTable Lines => m_LineTable;
    public cBingoSheetTable Sheets => m_SheetTable;

    public void Init()
    {
        m_BingoTable = MasterData.Table<cBingoTable>(MasterDataTables.FILE_NAME_BINGO_DATA);
        m_LineTable = MasterData.Table<cBingoLineTable>(MasterDataTables.FILE_NAME_BINGO_LINE_DATA);
        m_SheetTable = MasterData.Table<cBingoSheetTable>(MasterDataTables.FILE_NAME_BINGO_SHEET_DATA);
    }

    public cBingoData? GetBingoData(int id) => m_BingoTable.GetData(id);

    /// <summary>The campaign that runs now; of several the first in the table.</summary>
    public cBingoData? GetIsSessionBingoData() => Array.Find(m_BingoTable.table, static row => ClientTime.IsInRange(ClientTime.Parse(row.start_dt), ClientTime.Parse(row.end_dt)));

    public string GetButtonImagePath(string name) => $"Bingo/UI/{name}.png";
}
