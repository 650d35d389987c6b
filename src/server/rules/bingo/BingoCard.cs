/*
 * Joins a bingo campaign with the player's record of it. Open checks the campaign and its term,
 * then fetches or starts the record; OpenCell adds a cell and completes lines. The card is
 * complete at 36 open cells, and the receiving rules set the card or a line to received directly
 * in the record.
 */
using kvo.api;
using kvo.database;

namespace kvo.server.rules.bingo;

/// <summary>A player's bingo card: 36 cells in rows of six, and 14 lines.</summary>
sealed class BingoCard
{
    public const int Size = 6, Cells = Size * Size;
    public const string Complete = "complete", Received = "received";

    /// <summary>
    /// Cells are numbered row * 6 + column: row 1 has cells 6 to 11, column 1 has 1, 7, 13, 19, 25
    /// and 31. Slash runs from 30 to 5, BackSlash from 0 to 35. ReceiveBingoLine parses the type
    /// names as eBingoLineType, so they have to match its members.
    /// </summary>
    static readonly (string Type, int Index, int[] Cells)[] Lines =
    [
        .. Enumerable.Range(0, Size).Select(row => ("Row", row, Along(cell => row * Size + cell))),
        .. Enumerable.Range(0, Size).Select(column => ("Col", column, Along(cell => cell * Size + column))),
        ("Slash", 0, Along(cell => (Size - 1 - cell) * Size + cell)),
        ("BackSlash", 0, Along(cell => cell * Size + cell)),
    ];

    readonly Call m_call;

    BingoCard(Call call, cBingoData campaign)
    {
        (m_call, Campaign) = (call, campaign);
        Record = call.Player.Bingo.Has(campaign.id)
            ? call.Player.Bingo.Change(campaign.id)
            : call.Player.Bingo.Put(new BingoRecord(campaign.id, [], [], "in_progress"));
    }

    public cBingoData Campaign { get; }
    public BingoRecord Record { get; }

    public static BingoCard Open(Call call, int id)
    {
        var campaign = call.Data.Bingo.GetData(id) ?? throw Refusal.Because("INVALID_BINGO");
        return call.IsInTerm(campaign.start_dt, campaign.end_dt)
            ? new BingoCard(call, campaign) : throw Refusal.Because("OUT_OF_SCHEDULE");
    }

    /// <summary>Whether a card has nothing left to give.</summary>
    public static bool IsUsedUp(BingoRecord card) => card.bingo_status == Received
        && card.line_statuses!.Count(static line => line.line_status == Received) == Lines.Length;

    public bool IsOpen(int cell) => Record.open_indexes!.Contains(cell);

    /// <returns>The lines that this cell completes.</returns>
    public CompleteLine[] OpenCell(int cell)
    {
        // The cell must still be closed, which the callers check; a cell listed twice would make
        // the length differ from the number of open cells.
        Record.open_indexes = [.. Record.open_indexes!, cell];
        // The new cell is in the record by now, so IsOpen counts it. Only lines through it are
        // looked at, so no line is completed twice. Cell 0 can complete three: row 0, column 0 and
        // BackSlash.
        var completed = Lines.Where(line => line.Cells.Contains(cell) && line.Cells.All(IsOpen)).ToList();
        Record.line_statuses =
            [.. Record.line_statuses!, .. completed.Select(line => new LineStatus(line.Type, line.Index, Complete))];
        if (Record.open_indexes.Length == Cells) Record.bingo_status = Complete;
        return [.. completed.Select(line => new CompleteLine(line.Type, line.Index))];
    }

    /// <summary>
    /// Null means that no such line exists. A line that isn't complete yet gets a temporary entry
    /// with a null status, which isn't part of the record.
    /// </summary>
    public LineStatus? Line(string? type, int index) => Lines.Any(line => line.Type == type && line.Index == index)
        ? Record.line_statuses!.FirstOrDefault(line => line.line_type == type && line.line_index == index)
            ?? new LineStatus(type, index, null)
        : null;

    public void Reward(IEnumerable<cReward> rewards) => m_call.Delivery.Give(rewards);

    static int[] Along(Func<int, int> cell) => [.. Enumerable.Range(0, Size).Select(cell)];
}
