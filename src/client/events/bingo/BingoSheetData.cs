using ServerData;

namespace kvo.client.events;

/// <summary>A number of the sheet.</summary>
public sealed class BingoCellData(int index, int number)
{
    public int Index => index;
    public int Number => number;
    public bool IsOpen { get; set; }
}

/// <summary>Six cells in a line, and the reward when all of them are open.</summary>
public sealed class BingoLineData(eBingoLineType type, int index, BingoCellData[] cells,
    IReadOnlyList<BingoWalletData> reward)
{
    public eBingoLineType LineType => type;
    public int LineIndex => index;
    public IReadOnlyList<BingoWalletData> Reward => reward;
    public bool IsSuccess => Array.TrueForAll(cells, static cell => cell.IsOpen);
    public bool IsRewardReceived { get; set; }
}

/// <summary>The player's sheet on the page. Its cells are opened while the player draws.</summary>
public sealed class BingoSheetData
{
    public const int Length = 6;

    // The server's value for a sheet or line whose reward was received.
    const int Received = 3;
    const int LineReceived = 2;

    readonly BingoCellData[] m_cells;

    public BingoSheetData(SessionBingoState state)
    {
        m_cells = [.. Enumerable.Range(0, Length * Length).Select(index =>
            new BingoCellData(index, state.Number(index / Length, index % Length))
            {
                IsOpen = state.IsClear(index / Length, index % Length),
            })];
        int[] all = [.. Enumerable.Range(0, Length)];
        Lines =
        [
            .. all.Select(row => Line(state, eBingoLineType.Row, row, i => row * Length + i)),
            .. all.Select(column => Line(state, eBingoLineType.Col, column, i => i * Length + column)),
            Line(state, eBingoLineType.Slash, 0, static i => (Length - 1 - i) * Length + i),
            Line(state, eBingoLineType.BackSlash, 0, static i => i * Length + i),
        ];
        CompleteReward = state.data.CompleteReward;
        IsCompleteRewardReceived = state.complete == Received;
    }

    public IReadOnlyList<BingoCellData> Cells => m_cells;

    /// <summary>Rows, columns, the diagonal that rises to the right, and the one that falls.</summary>
    public IReadOnlyList<BingoLineData> Lines { get; }
    public bool IsCompleted => Array.TrueForAll(m_cells, static cell => cell.IsOpen);
    public IReadOnlyList<BingoWalletData> CompleteReward { get; }
    public bool IsCompleteRewardReceived { get; set; }

    /// <summary>Opens a cell and returns the lines that are complete with it.</summary>
    public List<BingoLineData> Open(BingoCellData cell)
    {
        BingoLineData[] unfinished = [.. Lines.Where(static line => !line.IsSuccess)];
        cell.IsOpen = true;
        return [.. unfinished.Where(static line => line.IsSuccess)];
    }

    BingoLineData Line(SessionBingoState state, eBingoLineType type, int index, Func<int, int> cellAt) =>
        new(type, index, [.. Enumerable.Range(0, Length).Select(i => m_cells[cellAt(i)])],
            state.data.GetLineReward(type, index))
        {
            IsRewardReceived = state.lines?.Exists(line => line.line_type == (int)type && line.index == index
                && line.complete_status == LineReceived) == true,
        };
}
