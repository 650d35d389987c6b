namespace ServerData;

/// <summary>The player's present sheet.</summary>
public sealed class SessionBingoState
{
    const int Columns = 6;

    readonly HashSet<int> m_openIndexes = [];

    SessionBingoState(BingoData data) => this.data = data;

    public readonly BingoData data;

    /// <summary>
    /// The state of the sheet when the page was opened: 0 unknown, 1 in progress, 2 complete, 3 reward received.
    /// </summary>
    public int complete;

    /// <summary>The lines of the sheet; null when the reply had none.</summary>
    public List<BingoLineInfo>? lines = [];

    /// <summary>Creates the state from a reply; null for a campaign that doesn't exist.</summary>
    public static SessionBingoState? CreateFromRecord(BingoInfo info)
    {
        if (BingoDataBase.Instance.GetBingoData(info.bingo_id) is not { } data) return null;

        var state = new SessionBingoState(data) { complete = info.complete_status };
        state.Update(info);
        return state;
    }

    /// <summary>Creates the state of a sheet without open cells.</summary>
    public static SessionBingoState CreateFromMaster(BingoData bingoData) => new(bingoData);

    /// <summary>Applies a newer reply. Cells are only ever opened, never closed.</summary>
    public void Update(BingoInfo info)
    {
        m_openIndexes.UnionWith(info.open_indexes.Where(index => index >= 0 && index < data.SheetNumbers.Count));
        lines = info.line_statuses;
    }

    /// <summary>The number in a cell; 0 outside of the sheet.</summary>
    public int Number(int row, int col) => data.SheetNumbers.ElementAtOrDefault(row * Columns + col);
    public bool IsClear(int row, int col) => m_openIndexes.Contains(row * Columns + col);
}
