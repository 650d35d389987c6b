namespace ServerData;

/// <summary>The sheet that the player fills now.</summary>
public sealed class SessionBingoState
{
    const int Columns = 6;

    readonly HashSet<int> m_openIndexes = [];

    SessionBingoState(BingoData data) => this.data = data;

    public readonly BingoData data;

    /// <summary>
    /// How far the whole sheet was when the visit began: 0 unknown, 1 in progress, 2 complete, 3 received.
    /// </summary>
    public int complete;

    /// <summary>The lines of the sheet; null when the record had none.</summary>
    public List<BingoLineInfo>? lines = [];

    /// <summary>Makes the state from the player's record; null for a campaign that doesn't exist.</summary>
    public static SessionBingoState? CreateFromRecord(BingoInfo info)
    {
        if (BingoDataBase.Instance.GetBingoData(info.bingo_id) is not { } data) return null;

        var state = new SessionBingoState(data) { complete = info.complete_status };
        state.Update(info);
        return state;
    }

    /// <summary>Makes the state of a sheet on which nothing is open yet.</summary>
    public static SessionBingoState CreateFromMaster(BingoData bingoData) => new(bingoData);

    /// <summary>Takes over a newer record. Cells are only ever opened, never closed.</summary>
    public void Update(BingoInfo info)
    {
        m_openIndexes.UnionWith(info.open_indexes.Where(index => index >= 0 && index < data.SheetNumbers.Count));
        lines = info.line_statuses;
    }

    /// <summary>The number of a cell; 0 beside the sheet.</summary>
    public int Number(int row, int col) => data.SheetNumbers.ElementAtOrDefault(row * Columns + col);
    public bool IsClear(int row, int col) => m_openIndexes.Contains(row * Columns + col);
}
