using kvo.api;

namespace ServerData;

/// <summary>The player's card of a bingo campaign, as a reply told it.</summary>
public sealed class BingoInfo(BingoRecord record)
{
    public int bingo_id = record.bingo_id;
    public int[] open_indexes = record.open_indexes ?? [];
    public List<BingoLineInfo>? line_statuses =
        record.line_statuses?.Select(static line => new BingoLineInfo(line)).ToList();

    /// <summary>How far the card is: 0 unknown, 1 in progress, 2 complete, 3 received.</summary>
    public int complete_status = (int)record.BingoStatusIs();
}
