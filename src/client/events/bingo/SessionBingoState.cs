/*
 * Keeps the opened cells, the line statuses and the completion status that BingoInfo records
 * bring.
 */
namespace ServerData;

/// <summary>The card that the player fills now.</summary>
public sealed class SessionBingoState
{
    public List<BingoLineInfo>? lines;
    public readonly HashSet<int> openIndexes = [];
    public int complete;

    public static SessionBingoState CreateFromRecord(BingoInfo info)
    {
        var state = new SessionBingoState { complete = info.complete_status };
        state.Update(info);
        return state;
    }

    /// <summary>Cells are only ever opened.</summary>
    public void Update(BingoInfo info)
    {
        openIndexes.UnionWith(info.open_indexes);
        lines = info.line_statuses;
    }

    /// <summary>
    /// Cells are numbered row by row from 0, so row 2, column 3 is 15. Both arguments run from 0 to
    /// 5.
    /// </summary>
    public bool IsClear(int row, int col) => openIndexes.Contains(row * 6 + col);
}
