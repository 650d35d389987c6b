/*
 * Finds bingo campaigns in three master tables, which Init has to load first. GetBingoData joins a
 * campaign's row with its lines and its sheet and keeps the result, so later calls return the same
 * object. GetIsSessionBingoData looks for a running row and then goes through the same cache.
 */
namespace kvo.client.player;

public sealed class BingoDataBase : TableSingleton<BingoDataBase>
{
    readonly Dictionary<int, BingoData> m_BingoDataCache = [];
    cBingoTable m_BingoTable = new();
    cBingoLineTable m_LineTable = new();
    cBingoSheetTable m_SheetTable = new();

    public override void Init()
    {
        m_BingoTable = MasterData.Table<cBingoTable>(MasterDataTables.FILE_NAME_BINGO_DATA);
        m_LineTable = MasterData.Table<cBingoLineTable>(MasterDataTables.FILE_NAME_BINGO_LINE_DATA);
        m_SheetTable = MasterData.Table<cBingoSheetTable>(MasterDataTables.FILE_NAME_BINGO_SHEET_DATA);
        // The cached campaigns were built from the previous tables and would outlive them.
        m_BingoDataCache.Clear();
    }

    public BingoData? GetBingoData(int id)
    {
        if (m_BingoDataCache.TryGetValue(id, out var known)) return known;

        // Lines are found by the row's table_id, but the sheet by the campaign's own id. An
        // unknown id gives null and isn't cached.
        return m_BingoTable.GetData(id) is { } row ? m_BingoDataCache[id] =
            new BingoData(row, m_LineTable.GetLineDataTable(row.table_id), m_SheetTable.GetData(id)) : null;
    }

    /// <summary>The campaign that is open now. If there are several, it is the first one of the table.</summary>
    public BingoData? GetIsSessionBingoData() =>
        Array.Find(m_BingoTable.table, IsRunning) is { } running ? GetBingoData(running.id) : null;

    public string GetButtonImagePath(string name) => $"Bingo/UI/{name}.png";
    public string GetBgPath(string name) => $"Bingo/Bg/{name}.png";
    public string GetTitleLogoImagePath(string name) => $"Bingo/TitleLogo/{name}.png";

    static bool IsRunning(cBingoData row)
    {
        var term = ClientTime.TermIfOver(ref row.startDateTime, row.start_dt, ref row.endDateTime, row.end_dt);
        return ClientTime.IsInRange(term.Start, term.End);
    }
}
