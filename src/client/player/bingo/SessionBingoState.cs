namespace ServerData;

/// <summary>The sheet that the player fills now.</summary>
public sealed class SessionBingoState
{
    const int Columns = 6;

    readonly HashSet<int> m_openIndexes = [];

    SessionBingoState(BingoData data) => this.data = data;

    public readonly BingoData data;

    /// <summary>
    /// Of the whole sheet, as of the visit's begin: 0 unknown, 1 in progress, 2 complete, 3 received.
    /// </summary>
    public int complete;

    /// <summary>None when the record had none.</summary>
    public List<BingoLineInfo>? lines = [];

    /// <summary>Null for a campaign that doesn't exist.</summary>
    public static SessionBingoState? CreateFromRecord(BingoInfo info)
    {
        if (BingoDataBase.Instance.GetBingoData(info.bingo_id) is not { } data) return null;

        var state = new SessionBingoState(data) { complete = info.complete_status };
        state.Update(info);
        return state;
    }

    /// <summary>Nothing is open yet.</summary>
    public static SessionBingoState CreateFromMaster(BingoData bingoData) => new(bingoData);

    /// <summary>Cells are only ever opened.</summary>
    public void Update(BingoInfo info)
    {
        m_openIndexes.UnionWith(info.open_indexes.Where(index => index >= 0 && index < data.SheetNumbers.Count));
        lines = info.line_statuses;
    }

    /// <summary>0 beside the sheet.</summary>
    public int Number(int row, int col) => data.SheetNumbers.ElementAtOrDefault(row * Columns + col);
    public bool IsClear(int row, int col) => m_openIndexes.Contains(row * Columns + col);
}
